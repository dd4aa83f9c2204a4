/*
 * Plays a short-lived icon with a number. Globals.ShowCurrencyFloatingText instantiates the
 * template, places and scales it, fills it through UpdateInfo and then adds it to the scene;
 * OnStart animates it until it destroys itself.
 */
namespace Game;

/// <summary>A gain or a loss of a currency that rises in the world and fades.</summary>
public sealed class CurrencyFloating : Component
{
    public const string Template = "Templates/CurrencyFloating";

    const float Rise = .9f, RiseTime = .9f, FadeTime = .25f;

    public required SpriteRenderer _icon { get; init; }
    public required WorldText _text { get; init; }
    /// <summary>The icon's width in world units.</summary>
    public float _worldUnitSize { get; init; } = 1;

    public void UpdateInfo(Sprite sprite, int amount)
    {
        (_icon.Sprite, _icon.Size) = (sprite, new(_worldUnitSize, 0));
        _text.Text = LargeNumberFormatterFloat.Format(amount);
    }

    /// <summary>
    /// The lookup gets the width in canvas units, hence the factor; the renderer keeps world units.
    /// </summary>
    public void UpdateInfo(string spriteName, int amount) => UpdateInfo(Sprites.Get(spriteName, _worldUnitSize * Camera.CanvasUnits), amount);

    /// <summary>
    /// The view holds the same icon and text that the children carry, so UpdateInfo needs no
    /// search. OnStart requires the DrawGroup for the fade.
    /// </summary>
    internal static SceneObject Build()
    {
        var icon = new SpriteRenderer { Order = 10 };
        var text = new WorldText("", Style.Caption with { Size = 56, Outline = 9, Align = SKTextAlign.Left }) { Order = 11 };
        return new SceneObject(nameof(CurrencyFloating))
        {
            new DrawGroup { SortingLayer = "Effects" },
            new CurrencyFloating { _icon = icon, _text = text, _worldUnitSize = .6f },
            new SceneObject("Icon") { X = -.35f, Components = [icon] },
            new SceneObject("Text") { X = .4f, Components = [text] },
        };
    }

    protected override void OnStart()
    {
        var group = Object.Require<DrawGroup>();
        // The end height counts from where the object stands now, so it must be placed before it
        // starts. The fade begins at .9 - .25 = .65 s and ends with the rise.
        new Sequence()
            .Append(Tween.MoveY(Object, Object.Y + Rise, RiseTime).Ease(Ease.OutCubic))
            .Join(Tween.PunchScale(Object, .25f, .2f))
            .Insert(RiseTime - FadeTime, Tween.To(group, static g => g.Opacity, static (g, opacity) => g.Opacity = opacity, 0, FadeTime))
            .Link(Object).OnDone(Object.Destroy);
    }
}
