namespace Game;

/// <summary>The colour of a number by what it was hit with.</summary>
public sealed class ElementalTextColorData
{
    public SKColor _physicalColor = SKColors.White, _fireColor = new(255, 0, 0), _plantColor = new(0, 255, 0), _electricColor = new(255, 235, 4), _iceColor = new(0, 255, 255);

    public SKColor GetColor(Elemental elemental) => elemental switch
    {
        Elemental.Fire => _fireColor,
        Elemental.Plant => _plantColor,
        Elemental.Electric => _electricColor,
        Elemental.Ice => _iceColor,
        _ => _physicalColor,
    };
}
