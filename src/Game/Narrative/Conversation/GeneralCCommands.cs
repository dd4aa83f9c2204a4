/*
 * Shows, hides, tints and swaps the sprites in _characterImages when a dialogue script asks for
 * it. CharacterUi makes one for each side, with the portrait's sign as its image. On and Off
 * switch the sprites' objects, not this component, and set_expression changes the picture without
 * showing it.
 */
namespace Game.DialougeSystem;

/// <summary>The sign beside somebody's head that tells the mood.</summary>
public sealed class GeneralCCommands : Component
{
    // By ExpressionType.
    static readonly string[] Expressions = ["speech-balloon", "musical-notes", "droplet", "folded-hands", "nauseated-face", "red-exclamation-mark", "thought-balloon", "anger-symbol", "flexed-biceps"];

    public required IReadOnlyList<SpriteRenderer> _characterImages { get; init; }
    public SKColor _listenColor { get; init; } = NarractiveConversation.Listens;
    public bool _activeOnEnable { get; init; }

    [DialogueCommand("On")]
    public void On() => Show(true);

    [DialogueCommand("Off")]
    public void Off() => Show(false);

    /// <param name="expression">Of any case; an empty one is normal.</param>
    [DialogueCommand("set_expression")]
    public void SetExpression(string expression)
    {
        // The enum's number is the index: "sad" gives 2, so "droplet". Enum.Parse throws on an
        // unknown word.
        var key = Expressions[(int)(expression == "" ? ExpressionType.Normal : Enum.Parse<ExpressionType>(expression, ignoreCase: true))];
        foreach (var image in _characterImages) image.Sprite = Sprites.Get(key);
    }

    [DialogueCommand("listen")]
    public void Listen() => Tint(_listenColor);

    [DialogueCommand("talk")]
    public void Talk() => Tint(SKColors.White);

    /// <summary>
    /// Enabling puts the signs back to _activeOnEnable, which is false unless set.
    /// </summary>
    protected override void OnEnable() => Show(_activeOnEnable);

    void Show(bool show)
    {
        foreach (var image in _characterImages) image.Object.Active = show;
    }

    void Tint(SKColor colour)
    {
        foreach (var image in _characterImages) image.Color = colour;
    }
}
