/*
 * Holds the table of dialogues and the conversation script against each other and against the
 * texts, sprites and waves of the game. Check parses the script first, because both the table's
 * DialogueID and the walk in CheckSteps are looked up in the parsed result. Faults of the script
 * go straight to the report under the name in File, while the rows of the table are judged by the
 * table's own rule methods.
 */
using Game.DialougeSystem;

namespace Mislaid.ContentCheck.Rules;

/// <summary>Who says something, and when.</summary>
sealed class DialogueRules(GameContent game, DataReport report)
{
    // Each moment with the number of fields that it can have behind it.
    static readonly Dictionary<string, int> Moments = new() { ["wavestarted"] = 2, ["waveended"] = 2, ["bossintro"] = 2, ["bossdefeated"] = 2, ["skillcasted"] = 4, ["reviveavailable"] = 3 };

    const string File = "Dialogues.txt";

    public void Check()
    {
        var script = new DialogueProject(Assets.Text("Dialogues") ?? "", (line, fault) => report(File, line, "", fault));
        CheckSteps(script);
        var dialogues = game.Dialogues;
        dialogues.MustName(dialogue => "_" + dialogue.DialogueID, new(name => script.Find(name) is not null, $"a conversation in content/{File}"));
        dialogues.MustName(dialogue => dialogue.UI_Position, new(name => name == DialoguePlan.CenterLow.Name || name == DialoguePlan.Center.Name, "a place that DialoguePlan knows"));
        dialogues.Must(dialogue => dialogue.Chances, dialogue => TypeConverter.ToFloat(dialogue.Chances, 1) is > 0 and <= 1, "must be a chance above 0 and up to 1, or empty for always");
        dialogues.Must(dialogue => dialogue.LocationData, dialogue => IsMoment(dialogue.LocationData.Split(';')), $"must be a moment and its numbers, as in \"bossintro;5;10\" (chapter 5, wave 10); the moments are {string.Join(", ", Moments.Keys)}");
        // Only a moment that has both a chapter and a wave is looked up; one with fewer fields, or
        // with chapter -1, passes. The match is by text: "bossintro;5;10" needs a wave row with ID
        // 5 and Wave_ID 10, and "05" would not find it.
        dialogues.Must(dialogue => dialogue.LocationData, dialogue => dialogue.LocationData.Split(';') is not [_, var chapter, var wave, ..] || chapter == "-1" || game.Waves.Any(row => $"{row.ID};{row.Wave_ID}" == $"{chapter};{wave}"), "must be a wave that LevelConfig has, or nobody ever says it");
    }

    /// <summary>Words that are no key are shown as they stand: good for a try, but nobody can translate them.</summary>
    void CheckSteps(DialogueProject script)
    {
        foreach (var node in script.Nodes)
            foreach (var step in script.Find(node)!)
            {
                var last = step.Arguments.LastOrDefault() as string ?? "";
                // Commands are judged by their last argument. An empty one is accepted for the two
                // portraits, since the && covers both names, but not for SetName.
                if (step.Command is null) Must(step.Text, game.Sentences);
                else if (step.Command.Name == nameof(NarractiveConversation.SetName)) Must(last, game.Sentences);
                else if (step.Command.Name is nameof(NarractiveConversation.C1Portrait) or nameof(NarractiveConversation.C2Portrait) && last != "") Must(last, game.Sprites);

                void Must(string name, Names known)
                {
                    if (!known.Has(name)) report(File, 0, node, $"\"{name}\" must be {known.Are}");
                }
            }
    }

    /// <summary>
    /// The moment itself takes one field, hence most + 1: "bossintro;5;10" has three fields and
    /// passes, a fourth would fail. Numbers may be left blank, and "BossIntro" is found too,
    /// because the keys are in lower case.
    /// </summary>
    static bool IsMoment(string[] fields) => Moments.TryGetValue(fields[0].ToLowerInvariant(), out var most) && fields.Length <= most + 1 && fields.Skip(1).All(field => field == "" || int.TryParse(field, out _));
}
