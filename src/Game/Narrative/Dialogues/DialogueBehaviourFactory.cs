/*
 * Turns the text in LocationData into the behaviour that waits for that moment. The first field
 * picks the class, in any case, and the others are its numbers; DialogueManager.SetDialogueDatas
 * calls this for each record and drops the nulls.
 */
namespace Game.DialougeSystem;

public static class DialogueBehaviourFactory
{
    /// <summary>From a moment and its numbers, as in "bossintro;5;10": chapter 5, wave 10.</summary>
    /// <returns>Null for a moment that nobody knows, or whose numbers are none.</returns>
    public static DialogueBehaviour? CreateDialogueBehaviour(DialogueLocationData data)
    {
        var fields = data.LocationData.Split(';');
        try
        {
            DialogueBehaviour? behaviour = fields[0].ToLowerInvariant() switch
            {
                "wavestarted" => new StartWaveDialogue(Number(1), Number(2)),
                "waveended" => new EndWaveDialogue(Number(1), Number(2)),
                "bossintro" => new BossIntroDialogue(Number(1), Number(2)),
                "bossdefeated" => new BossDefeatedDialogue(Number(1), Number(2)),
                "skillcasted" => new DialogueLocationSkillCasted(Number(1), Number(2), Number(3), Number(4, 1)),
                "reviveavailable" => new ReviveAvailableDialogue(Number(1), Number(2), Number(3)),
                _ => null,
            };
            // Brings script, delay and chance; without it the behaviour would keep its empty
            // default Data.
            behaviour?.SetData(data);
            return behaviour;
        }
        catch (FormatException)
        {
            Log.Warning($"[Dialogue] \"{data.LocationData}\" of {data.DialogueScriptName} has a field that is no number");
            return null;
        }

        // A missing or empty field takes the usual value: "skillcasted;5;10;-1" has no field 4, so
        // its limit is 1.
        int Number(int field, int usual = 0) => field >= fields.Length || fields[field] == "" ? usual : int.Parse(fields[field], CultureInfo.InvariantCulture);
    }
}
