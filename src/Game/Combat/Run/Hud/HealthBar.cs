/*
 * Shows the player's health, with the shield as a strip over the same bar. OnStart finds the
 * player's Health and hands the green bar to that unit's own health bar component as its target,
 * so this class does not fill it. OnUpdate polls the four health and shield values and, when one
 * has changed, sets the strip and the text. The strip redraws itself only when its share changes.
 */
namespace Game.Combat;

/// <summary>The hero's life in a fight. What shields her lies over it.</summary>
public class HealthBar : Component
{
    const string ShieldTextFormat = " <color=#8EE0FF>({0})</color>";

    readonly ProgressBar _hpBar = new(Tone.Green, 1) { Rect = new(92, 17, 576, 42) };
    readonly ShieldStrip _shieldBar = new() { Rect = new(92, 17, 576, 42) };
    readonly Label _currentHpTxt = new("", Style.Caption with { Size = 40 }) { Rect = new(92, 13, 576, 48), Wraps = false };

    Health? _playerHealth;
    (float, float, float, float) _shown = (-1, -1, -1, -1);

    /// <summary>The cream pill over the closed bag.</summary>
    public static UiObject Build()
    {
        var bar = new HealthBar();
        return new("Health", static (c, box) => c.Panel(box, 42))
        {
            Rect = new(190, 1494, 700, 84),
            Components = [bar],
            Children = [bar._hpBar, bar._shieldBar, new Image("red-heart", 66) { Rect = new(13, 5, 66, 66) }, bar._currentHpTxt],
        };
    }

    protected override void OnStart()
    {
        _playerHealth = Globals.GetPlayerUnit(1)?.Unit.health;
        // Without a player or a health bar of its own the green bar gets no target here. The text
        // and the shield still follow if there is a Health.
        if (_playerHealth?.HealthBar is not { } bar) return;
        bar.Target = _hpBar;
        bar.Initialize();
    }

    protected override void OnUpdate()
    {
        if (!_playerHealth.Exists()) return;
        var (hp, maxHp, shield, maxShield) = (_playerHealth.CurrentHP, _playerHealth.MaxHP, _playerHealth.CurrentShield, _playerHealth.MaxShield);
        // The tuple compares all four values at once. It starts at -1 each, so the first update
        // writes the text.
        if (_shown == (hp, maxHp, shield, maxShield)) return;
        _shown = (hp, maxHp, shield, maxShield);
        var life = maxHp > 0 ? hp / maxHp : 0;
        // The shield is scaled to the filled part of the bar: 50 of 100 life and 30 of 60 shield
        // give .5 * .5 = .25, a strip 144 of 576 wide. The cap keeps it from reaching past the
        // life when the shield exceeds its maximum, and makes it 0 at no life. A maximum of 0 also
        // gives 0 and avoids the division.
        _shieldBar.Share = maxShield > 0 ? Math.Min(shield / maxShield * Math.Max(life, .01f), life) : 0;
        _currentHpTxt.Text = Number(hp) + "/" + Number(maxHp) + (shield > 0 ? string.Format(CultureInfo.InvariantCulture, ShieldTextFormat, Number(shield)) : "");
    }

    static string Number(float value) => LargeNumberFormatterFloat.Format(MathF.Round(value));

    sealed class ShieldStrip() : UiObject("Shield")
    {
        float _share;

        public float Share
        {
            get => _share;
            set
            {
                if (_share == value) return;
                _share = value;
                Redraw();
            }
        }

        protected override void OnDraw(SKCanvas c)
        {
            // A share of a hundredth or less, under 6 units wide, is not drawn.
            if (_share <= .01f) return;
            var strip = SKRect.Create(Size.X * _share, Size.Y);
            // Clips to the full bar and not to the strip, so that a narrow strip keeps to the
            // bar's round left end.
            c.ClipRound(SKRect.Create(Size.X, Size.Y), 21);
            using (var body = Paints.Vertical(strip.Top, strip.Bottom, Palette.SkyLight, Palette.Sky, Palette.Sky, Palette.SkyDeep)) c.DrawRoundRect(strip, 21, 21, body);
            using var gloss = Paints.Fill(SKColors.White.Fade(.45f));
            // The gloss is set in by 15 on both sides, so a strip of 30 or less would leave it no
            // width.
            if (strip.Width > 40) c.DrawRoundRect(new(strip.Left + 15, strip.Top + 7, strip.Right - 15, strip.Top + 15), 5, 5, gloss);
        }
    }
}
