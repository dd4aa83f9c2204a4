namespace Toybox;

public enum Ease
{
    /// <summary>What a tween does unless told otherwise: out-quad.</summary>
    Default, Linear,
    InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InQuart, OutQuart, InOutQuart,
    InExpo, OutExpo, InOutExpo, InBack, OutBack, InOutBack, InElastic, OutElastic, InBounce, OutBounce, InOutBounce,
}
