namespace Game.Title;

/// <summary>One lost thing as it was composed on the picture of 1080 x 1920.</summary>
/// <param name="X">The middle, from the upper left, as Y.</param>
/// <param name="Size">Of the longer side. What is near is large.</param>
/// <param name="Turn">Degrees clockwise.</param>
/// <param name="Joke">What it does when it is tapped, see <see cref="Jokes"/>.</param>
sealed record ThingPlan(string Sprite, float X, float Y, float Size, float Turn, Func<SceneObject, Tween> Joke)
{
    /// <summary>They float behind Tansy and the Bag, and can fall into it.</summary>
    public static readonly ThingPlan[] Far =
    [
        new("lost-umbrella", 170, 800, 210, -22, Jokes.Sail),
        new("lost-sock", 340, 700, 104, 24, Jokes.Wave),
        new("lost-key", 640, 806, 120, 30, Jokes.Jingle),
        new("lost-glasses", 735, 676, 130, -12, Jokes.Turn),
        new("lost-pencil", 60, 980, 110, 14, Jokes.Spin),
        new("lost-gloves", 1010, 660, 110, 22, Jokes.Wave),
        new("lost-letter", 560, 640, 90, 12, Jokes.Turn),
        new("lost-teapot", 92, 604, 116, -18, Jokes.Pour),
        new("lost-tea", 296, 930, 110, -14, Jokes.Pour),
        new("lost-ring", 470, 760, 60, 20, Jokes.Sparkle),
        new("lost-boomerang", 850, 590, 100, 40, Jokes.FlyRound),
    ];

    /// <summary>In front of everything, at the sides: nothing covers Tansy's face.</summary>
    public static readonly ThingPlan[] Near =
    [
        new("lost-teddy", 132, 1112, 190, -16, Jokes.Squeak),
        new("lost-sock-teal", 74, 1440, 150, -24, Jokes.Wave),
        new("lost-alarm-clock", 1004, 1496, 150, 18, Jokes.Ring),
    ];
}
