using Game.Data;

namespace Mislaid.Tables.Meta;

/// <summary>Who has something to say, and when. The lines themselves stand in the dialogue scripts, under these names with a "_" before.</summary>
internal static class Dialogues
{
    public static void AddTo(ContentFiles files)
    {
        (string Script, string When, string Chance)[] talks =
        [
            ("FirstWave", "wavestarted;1;1", ""),
            ("HonkIntro", "bossintro;1;4", ""),
            ("Woods", "wavestarted;2;1", ""),
            ("Late", "bossintro;3;10", ""),
            ("Crumb", "bossdefeated;4;10", ""),
            ("Mittens", "bossintro;5;10", ""),
            ("Tuppence", "bossdefeated;6;10", ""),
            ("Broccoli", "bossintro;7;10", ""),
            ("Revive", "reviveavailable;-1;-1;1", "0.5"),
            ("LastWay", "wavestarted;12;1", ""),
            ("PinchEnd", "bossdefeated;12;10", ""),
        ];
        files.Table("DialogueLocation", talks.Select(talk => new ExcelDialogueLocationData { DialogueID = talk.Script, LocationData = talk.When, Delay = 0.5f, UI_Position = "CenterLow", Chances = talk.Chance }));
    }
}
