namespace Mislaid.ContentCheck.Rules;

/// <summary>Who says something, and when.</summary>
sealed class DialogueRules(GameContent game)
{
    // Each moment with the number of fields that it can have behind it.
    static readonly Dictionary<string, int> Moments = new() { ["wavestarted"] = 2, ["waveended"] = 2, ["bossintro"] = 2, ["bossdefeated"] = 2, ["skillcasted"] = 4, ["reviveavailable"] = 3 };

    public void Check()
    {
        var dialogues = game.Dialogues;
        dialogues.MustName(dialogue => "_" + dialogue.DialogueID, game.Templates);
        dialogues.MustName(dialogue => dialogue.UI_Position, game.Templates);
        dialogues.Must(dialogue => dialogue.Chances, dialogue => TypeConverter.ToFloat(dialogue.Chances, 1) is > 0 and <= 1, "must be a chance above 0 and up to 1, or empty for always");
        dialogues.Must(dialogue => dialogue.LocationData, dialogue => IsMoment(dialogue.LocationData.Split(';')), $"must be a moment and its numbers, as in \"bossintro;5;10\" (chapter 5, wave 10); the moments are {string.Join(", ", Moments.Keys)}");
        dialogues.Must(dialogue => dialogue.LocationData, dialogue => dialogue.LocationData.Split(';') is not [_, var chapter, var wave, ..] || chapter == "-1" || game.Waves.Any(row => $"{row.ID};{row.Wave_ID}" == $"{chapter};{wave}"), "must be a wave that LevelConfig has, or nobody ever says it");
    }

    static bool IsMoment(string[] fields) => Moments.TryGetValue(fields[0].ToLowerInvariant(), out var most) && fields.Length <= most + 1 && fields.Skip(1).All(field => field == "" || int.TryParse(field, out _));
}
