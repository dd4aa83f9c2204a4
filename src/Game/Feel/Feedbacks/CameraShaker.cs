namespace Game;

/// <summary>Shakes its camera, unless the player has switched that off.</summary>
public sealed class CameraShaker : Component
{
    /// <param name="amplitude">World units, both ways where no own value is given.</param>
    /// <param name="frequency">Swings per second.</param>
    public void ShakeCamera(float duration, float amplitude, float frequency, float amplitudeX = 0, float amplitudeY = 0, bool useUnscaledTime = false)
    {
        if (!Globals.ScreenShakeOn) return;
        var shake = Object.Require<Camera>().PlayShake(new(amplitudeX == 0 ? amplitude : amplitudeX, amplitudeY == 0 ? amplitude : amplitudeY), duration, frequency);
        if (useUnscaledTime) shake.Unscaled();
    }
}
