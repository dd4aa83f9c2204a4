/*
 * Shows a gear's attack pictures through a player that it is handed. The constructor loads the
 * profile into the player, Play only sets the speed and starts it, and the player's stop event is
 * passed on as OnStopped until disposal.
 */
namespace Game.Combat;

public sealed class FloatGearSpriteAnimationService : SafeDisposeable, IFloatGearAnimationStopable
{
    readonly SpriteMultiplierAnimation _player;
    readonly FloatGearSpriteAnimationProfile _profile;

    public FloatGearSpriteAnimationService(SpriteMultiplierAnimation player, FloatGearSpriteAnimationProfile profile)
    {
        (_player, _profile) = (player, profile);
        // The player may still hold pictures, which would mix with those added below.
        player.ClearMultiplierSprites();
        if (profile.BaseSprite != "") player.SetBaseSprite(Sprites.Get(profile.BaseSprite));
        player.AddMultiplierSprites(profile.MultiplierSprites.Select(static key => Sprites.Get(key)));
        player.Loop = profile.Loop;
        player.OnStopppedEvent += RaiseStopped;
    }

    public event Action? OnStopped;

    public void Play(float speed)
    {
        // Whole frames only: 20 at a speed of 1.33 gives 26.6, so 27.
        _player.SetAnimationFrameRate(MathF.Round(_profile.FrameRate * speed));
        _player.Play();
    }

    public bool IsPlaying() => _player.IsPlaying();
    public void Stop() => _player.Stop();

    /// <summary>
    /// The player can outlive this service, and would go on calling it.
    /// </summary>
    protected override void DoDispose() => _player.OnStopppedEvent -= RaiseStopped;

    void RaiseStopped() => OnStopped?.Invoke();
}
