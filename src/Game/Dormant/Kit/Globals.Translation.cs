namespace Game;

// Texts and shakes for parts that hold no words and no camera of their own.
public static partial class Globals
{
    /// <summary>Turns the slot {[0]} into {0}, for those who fill it themselves.</summary>
    public static string ReplaceTranslationSlotParam(string text) => text.Replace("{[", "{").Replace("]}", "}");

    /// <summary>From now on the element shows the text of this key.</summary>
    public static void SetLocalization(SceneObject text, string key)
    {
        if (text is Label label) label.Text = key;
    }

    /// <summary>Fills the slots of the text that the element shows.</summary>
    public static void ApplyTranslationParam(SceneObject text, params object?[] objects)
    {
        if (text is Label label) label.Values = objects;
    }

    public static void ApplyTranslationParam(Component part, params object?[] objects) => ApplyTranslationParam(part.Object, objects);

    /// <summary>Of the run's camera, in its own time.</summary>
    public static void DoGameplayCameraUIShake(float duration, float amplitude, float frequency) => Camera.Main?.Object.Get<CameraShaker>()?.ShakeCamera(duration, amplitude, frequency);
}
