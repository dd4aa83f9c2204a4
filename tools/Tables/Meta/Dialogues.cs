using Game.Data;

namespace Mislaid.Tables.Meta;

/// <summary>Who has something to say, and when. The lines themselves stand in the dialogue scripts, under these names with a "_" before.</summary>
internal static class Dialogues
{
    public static void AddTo(ContentFiles files)
    {
        // A boss first lands, and is seen to fall, before anybody talks about it. Whoever fell is asked first whether she gets up.
        const float atOnce = .5f, whenLanded = 2.1f, whenFallen = 1.4f, whenAsked = 2.5f;
        // Beside the fight, or alone on the screen, for those whose script lets the game wait.
        const string beside = "CenterLow", alone = "Center";
        (string Script, string When, float Delay, string Place, string Chance)[] talks =
        [
            ("FirstWave", "wavestarted;1;1", atOnce, beside, ""),
            ("HonkIntro", "bossintro;1;4", whenLanded, alone, ""),
            ("Woods", "wavestarted;2;1", atOnce, beside, ""),
            ("Late", "bossintro;3;10", atOnce, beside, ""),
            ("Crumb", "bossdefeated;4;10", atOnce, beside, ""),
            ("Mittens", "bossintro;5;10", atOnce, beside, ""),
            ("Tuppence", "bossdefeated;6;10", atOnce, beside, ""),
            ("Broccoli", "bossintro;7;10", atOnce, beside, ""),
            ("LateAgain", "bossintro;8;10", atOnce, beside, ""),
            ("OnIce", "bossintro;9;10", atOnce, beside, ""),
            ("Toasted", "bossintro;10;10", atOnce, beside, ""),
            ("InFog", "bossintro;11;10", atOnce, beside, ""),
            ("Revive", "reviveavailable;-1;-1;1", whenAsked, beside, "0.5"),
            ("LastWay", "wavestarted;12;1", atOnce, beside, ""),
            // With both claws at once.
            ("PinchEight", "skillcasted;12;10;503081", 0, beside, ""),
            ("PinchEnd", "bossdefeated;12;10", whenFallen, alone, ""),
        ];
        files.Table("DialogueLocation", talks.Select(talk => new ExcelDialogueLocationData { DialogueID = talk.Script, LocationData = talk.When, Delay = talk.Delay, UI_Position = talk.Place, Chances = talk.Chance }));
    }
}
