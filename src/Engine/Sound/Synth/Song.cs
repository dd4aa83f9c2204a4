using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Toybox.Synth;

/// <summary>A tune: what each part plays in each section, and the order of the sections. It loops.</summary>
public sealed record Song
{
    /// <summary>Beats a minute.</summary>
    public required float Tempo { get; init; }

    public int Beats { get; init; } = 4;

    /// <summary>0 is straight, 1 a full shuffle.</summary>
    public float Swing { get; init; }

    public required Dictionary<string, Part> Parts { get; init; }

    /// <summary>
    /// By section and part, the bars, set apart by "|". "chords" names the harmony ("C | Am F"), "like" another section
    /// from which missing parts are taken. Fewer bars than chords are repeated. <see cref="Score"/> explains the notes.
    /// </summary>
    public required Dictionary<string, Dictionary<string, Bars>> Sections { get; init; }

    /// <summary>The sections in the order in which they are played.</summary>
    public required string Form { get; init; }

    public sealed record Part
    {
        public required string Instrument { get; init; }
        public float Gain { get; init; } = 1;
        public float Pan { get; init; }

        /// <summary>The pitch around which chord notes lie.</summary>
        public string Around { get; init; } = "C4";

        /// <summary>Seconds between the notes of a chord.</summary>
        public float Strum { get; init; }

        /// <summary>Seconds by which a player is early or late.</summary>
        public float Loose { get; init; } = 0.006f;

        /// <summary>How much of the part goes into the room.</summary>
        public float Room { get; init; } = 1;
    }

    /// <summary>Bars of music as text; in the file either one text or a list of lines.</summary>
    [JsonConverter(typeof(BarsConverter))]
    public sealed record Bars(string Text)
    {
        public string[] Split() => Text.Split('|', StringSplitOptions.TrimEntries);
    }

    sealed class BarsConverter : JsonConverter<Bars>
    {
        public override bool CanWrite => false;

        public override Bars ReadJson(JsonReader reader, Type type, Bars? existing, bool hasExisting, JsonSerializer serializer)
        {
            var token = JToken.Load(reader);
            return new(token is JArray lines ? string.Join('|', lines.Values<string>()) : token.ToString());
        }

        public override void WriteJson(JsonWriter writer, Bars? value, JsonSerializer serializer) => throw new NotSupportedException();
    }
}
