/*
 * Build lays one soft sprite for each entry of Places under a single DrawGroup, which starts
 * invisible. Show fades the whole group in when a fight begins on a foggy level and out when that
 * no longer holds, while OnUpdate sways the banks.
 */
namespace Game.Combat;

/// <summary>Banks of mist drift over the field in the fights of foggy waves. They lie thickest where the Keepers come from.</summary>
public sealed class FogController : Component
{
    const float FadeTime = .6f, Drift = .8f, Speed = .23f;
    static readonly SKColor Mist = Palette.Hex("E3E8F4").Fade(.8f);
    /// <summary>
    /// In the design's coordinates. OnUpdate finds bank i as child i, so the banks must stay the
    /// object's first children, in this order.
    /// </summary>
    static readonly (float X, float Y, float Width, float Height)[] Places = [(140, 720, 900, 240), (820, 800, 1100, 260), (380, 980, 1200, 230), (1000, 1120, 900, 250), (260, 1290, 1000, 250), (860, 1430, 1200, 240), (1060, 720, 760, 420), (1100, 900, 820, 460), (1040, 1080, 760, 440), (1090, 1250, 800, 420)];

    readonly DrawGroup _fog = new() { SortingLayer = "Effects", Order = -100, Opacity = 0 };

    public static SceneObject Build()
    {
        var fog = new FogController();
        var banks = new SceneObject("Fog") { fog, fog._fog };
        foreach (var (x, y, width, height) in Places)
            banks.Add(new SceneObject("Bank") { Position = RunLayout.At(x, y), Components = [new SpriteRenderer { Sprite = SoftSprites.Find("soft-dot"), Size = new Vector2(width, height) / Camera.CanvasUnits, Color = Mist }] });
        return banks;
    }

    protected override void OnStart() =>
        Observable.EveryValueChanged(this, static _ => Globals.GamePhase == GamePhase.Fight && Globals.LevelCount > 0 && Globals.Level.HasFog, DestroyToken).Subscribe(Show);

    protected override void OnUpdate()
    {
        if (_fog.Opacity <= 0) return;
        // Set from the resting place each time, so no error adds up. The 1.9 sets the banks out of
        // step: at time 0 the first is at rest, the second about .76 to the right. One sway takes
        // about 27 seconds.
        for (var i = 0; i < Places.Length; i++)
            Object.Children[i].X = RunLayout.At(Places[i].X, 0).X + Drift * (float)Math.Sin(Time.Now * Speed + i * 1.9);
    }

    void Show(bool isFoggy)
    {
        // Otherwise a fade still running would pull the opacity the other way.
        Tween.Kill(this);
        Tween.To(_fog, static fog => fog.Opacity, static (fog, opacity) => fog.Opacity = opacity, isFoggy ? 1 : 0, FadeTime).Id(this).Link(this);
    }
}
