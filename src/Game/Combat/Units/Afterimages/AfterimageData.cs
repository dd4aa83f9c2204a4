namespace Game.Combat;

/// <summary>One faint copy that a moving figure leaves behind.</summary>
public record struct AfterimageData
{
    public Sprite? sprite;
    public float brightness;
    public Vector2 position;
    /// <summary>World units, before the scale.</summary>
    public Vector2 size;
    public float z;
    public float rotation;
    public Vector2 scale;
    public bool flipX, flipY;
    /// <summary>How it is laid over what lies behind; the pool's way when left out.</summary>
    public SKBlendMode? overrideMaterial;
    public string sortingLayer;
    public int orderInLayer;
    public float lifetime;
}
