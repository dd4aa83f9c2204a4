namespace Game;

/// <summary>A callout over a gear whose synergy counts.</summary>
public sealed class SynercyFloatingText : Component
{
    public enum TextType { None, Attack, Heal, Defense, Cooldown }

    const float FontSize = 60;

    WorldText? _textMesh;

    /// <param name="color">Left out, it keeps the usual one.</param>
    public void UpdateInfo(string content, SKColor color)
    {
        _textMesh!.Text = content;
        _textMesh.Style = NumberStyle.Get(color == default ? Palette.GoldLight : color, FontSize);
        _textMesh.Opacity = 1;
    }

    public Tween Fade(float duration) => Tween.To(_textMesh!, static text => text.Opacity, static (text, opacity) => text.Opacity = opacity, 0, duration);

    protected override void OnCreate() => _textMesh = Object.Require<WorldText>();
}
