/*
 * Holds a breakpoint curve and reads it from JSON, where a bare number becomes a single point at
 * time 0 and so a constant. Lookups walk the points from the front, so their times must ascend.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Toybox.Synth;

/// <summary>A value over time: one number, or points [seconds, value] joined by lines.</summary>
[JsonConverter(typeof(CurveConverter))]
public sealed class Curve(params (float Time, float Value)[] points)
{
    public float Top => points.Max(point => point.Value);

    public float End => points[^1].Time;

    public float At(float time)
    {
        for (var i = 1; i < points.Length; i++)
        {
            var (to, value) = points[i];
            // A point at exactly this time counts as passed, so two points at one time make a jump
            // to the later value and the division below never meets a zero span.
            if (time >= to) continue;

            var (from, before) = points[i - 1];
            // Before the first point its value holds. Between [0, 1] and [0.5, 0], time 0.25 gives
            // 0.5.
            return time <= from ? before : before + (value - before) * (time - from) / (to - from);
        }
        return time < points[0].Time ? points[0].Value : points[^1].Value;
    }

    sealed class CurveConverter : JsonConverter<Curve>
    {
        public override bool CanWrite => false;

        public override Curve ReadJson(JsonReader reader, Type type, Curve? existing, bool hasExisting, JsonSerializer serializer)
        {
            var token = JToken.Load(reader);
            if (token.Type is JTokenType.Integer or JTokenType.Float) return new Curve((0, (float)token));
            // An empty list is refused because End and At read the last point.
            if (token is JArray { Count: > 0 } rows && rows.All(row => row is JArray { Count: 2 }))
                return new Curve([.. rows.Select(row => ((float)row[0]!, (float)row[1]!))]);
            throw new JsonSerializationException($"{reader.Path}: expected a number or points such as [[0, 1], [0.5, 0]].");
        }

        public override void WriteJson(JsonWriter writer, Curve? value, JsonSerializer serializer) => throw new NotSupportedException();
    }
}
