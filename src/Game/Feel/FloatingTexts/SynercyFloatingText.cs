namespace Game;

/// <summary>A callout over a gear whose synergy counts.</summary>
public sealed class SynercyFloatingText : Component
{
    public enum TextType { None, Attack, Heal, Defense, Cooldown }

    const float FontSize = 60, LineHeight = .62f;

    WorldText? _textMesh;
    Vector2 _beginning;

    /// <param name="color">Left out, it keeps the usual one.</param>
    public void UpdateInfo(string content, SKColor color)
    {
        _textMesh!.Text = content;
        _textMesh.Style = NumberStyle.Get(color == default ? Palette.GoldLight : color, FontSize);
        _textMesh.Opacity = 1;
    }

    /// <summary>All callouts go up, fast at first: so who comes later begins below the others, and never catches up.</summary>
    public void MakeRoom(IReadOnlyCollection<SynercyFloatingText> others)
    {
        _textMesh!.KeepInView();
        _beginning = Object.WorldPosition;
        while (others.Any(Covers)) _beginning.Y -= LineHeight;
        Object.WorldPosition = _beginning;

        bool Covers(SynercyFloatingText other) =>
            MathF.Abs(other._beginning.Y - _beginning.Y) < LineHeight - .01f && MathF.Abs(other._beginning.X - _beginning.X) <= (other._textMesh!.Size.Width + _textMesh!.Size.Width) / 2 / Camera.CanvasUnits;
    }

    public Tween Fade(float duration) => Tween.To(_textMesh!, static text => text.Opacity, static (text, opacity) => text.Opacity = opacity, 0, duration);

    protected override void OnCreate() => _textMesh = Object.Require<WorldText>();
}
