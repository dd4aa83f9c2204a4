/*
 * Carries out the script commands that arrange a conversation: who takes part, who talks, names,
 * portraits and the pace of the text. They act on _current, the place that OnDialogueLocationSet
 * chose last; the manager raises that event before it starts the script, so the commands meet the
 * right place. Changes of state go through SetCharacterActive, which also animates light and size.
 */
namespace Game.DialougeSystem;

/// <summary>Who stands where in a conversation, who talks and who listens.</summary>
public sealed class NarractiveConversation : Component
{
    const float TurnTime = .2f;

    public static readonly SKColor Listens = Palette.Hex("9A86BE");

    readonly IReadOnlyList<DialogueUIPosition> _positionSets;
    DialogueUIPosition _current;

    public NarractiveConversation(IReadOnlyList<DialogueUIPosition> positionSets) => (_positionSets, _current) = (positionSets, positionSets[0]);

    public float ActiveScale { get; init; } = 1.2f;

    /// <summary>
    /// Falls back to the left side while nobody is Active.
    /// </summary>
    public CharacterUi Talker => Characters.FirstOrDefault(static who => who.CurrentState == CharacterState.Active) ?? Characters[0];

    IReadOnlyList<CharacterUi> Characters => _current.CharacterUis;

    /// <summary>A conversation begins at the place of this name; an unknown one keeps the last.</summary>
    public void OnDialogueLocationSet(string location)
    {
        foreach (var who in _positionSets.SelectMany(static set => set.CharacterUis.Skip(1))) SetCharacterActive(who, CharacterState.Listener);
        _current = _positionSets.FirstOrDefault(set => set.Name.Equals(location, StringComparison.InvariantCultureIgnoreCase)) ?? _current;
        // Has to follow the choice above, or it would reset the place left behind.
        _current.LineView.Reset();
    }

    /// <summary>The first so many take part, and listen.</summary>
    [DialogueCommand("type")]
    public void SetType(int type)
    {
        // 1 takes in the left side, 2 or more both, 0 nobody. It takes nobody out again.
        foreach (var who in Characters.Take(type)) SetCharacterActive(who, CharacterState.Listener);
    }

    [DialogueCommand("talker")]
    public void SetTalker(int talker)
    {
        // Stops turns still under way, which carry this as their Id, so that old and new tweens
        // don't pull at the same light and scale.
        Tween.Kill(this);
        // Sides count from 1: with talker 2, the one at i = 1 talks and the one at i = 0 listens.
        // A number that fits nobody makes all who take part listen; those at None are passed over.
        for (var i = 0; i < Characters.Count; i++)
            if (Characters[i].CurrentState != CharacterState.None) SetCharacterActive(Characters[i], i + 1 == talker ? CharacterState.Active : CharacterState.Listener);
    }

    [DialogueCommand("set_active")]
    public void SetActive(int character, bool active)
    {
        if (Find(character) is { } who) who.IsShown = active;
    }

    /// <param name="value">A key of the texts, or the name itself.</param>
    [DialogueCommand("set_name")]
    public void SetName(int character, string value)
    {
        if (Find(character) is { } who) who.Name = value;
    }

    [DialogueCommand("c1_portrait")]
    public void C1Portrait(string portraitName) => Characters[0].Portrait.Key = portraitName;

    [DialogueCommand("c2_portrait")]
    public void C2Portrait(string portraitName) => Characters[1].Portrait.Key = portraitName;

    /// <summary>
    /// Even a scale of 0 leaves one letter a second.
    /// </summary>
    [DialogueCommand("text_speed")]
    public void SetTextSpeed(float scale) => _current.LineView.LettersPerSecond = Math.Max(1, (int)MathF.Round(LinePresenter.UsualSpeed * scale));

    [DialogueCommand("text_type_enable")]
    public void SetTextTypeEffectEnable(bool enable) => _current.LineView.HasTypewriter = enable;

    /// <summary>
    /// Counts from UsualDelay, not from the present delay, so repeated calls don't multiply.
    /// </summary>
    [DialogueCommand("delay_advance")]
    public void SetDelayAdvance(float scale) => _current.LineView.AutoAdvanceDelay = _current.LineView.UsualDelay * scale;

    [DialogueCommand("log")]
    public static void Log(string message) => Toybox.Log.Info($"[Dialogue script] {message}");

    /// <param name="character">From 1.</param>
    CharacterUi? Find(int character) => character >= 1 && character <= Characters.Count ? Characters[character - 1] : null;

    void SetCharacterActive(CharacterUi who, CharacterState state)
    {
        if (state == CharacterState.None) return;
        var (light, scale) = state == CharacterState.Active ? (1, ActiveScale) : (0, 1);
        var portrait = who.Portrait;
        // Whoever talks stands in front.
        portrait.Z = -light;
        Tween.To(who, static it => it.Light, static (it, value) => it.Light = value, light, TurnTime).Unscaled().Id(this).Link(this);
        // The sign of X keeps the right portrait mirrored: at 1.2 it goes to (-1.2, 1.2), the left
        // one to (1.2, 1.2).
        Tween.Scale(portrait, new Vector2(portrait.X >= 0 ? -scale : scale, scale), TurnTime).Unscaled().Id(this);
        who.CurrentState = state;
    }
}
