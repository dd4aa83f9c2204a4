namespace Game.Talent;

/// <summary>Where the talents meet the game.</summary>
public static class TalentGlobal
{
    static IDataProvider? _dataProvider;

    static TalentGlobal() => Engine.Changed += static () => onUpgradeTalent = null;

    /// <summary>Raised with the talent's id when its screen has shown it as learnt.</summary>
    public static event Action<int>? onUpgradeTalent;

    public static IDataProvider DataProvider
    {
        get => _dataProvider ?? throw new InvalidOperationException("Nobody has given the talents their data provider.");
        set => _dataProvider = value;
    }

    /// <summary>Pays for a talent and gives what it brings.</summary>
    public static void Learn(TalentData talent)
    {
        DataProvider.SpendUpgradeCosts(talent.UpgradeCosts);
        if (talent is TalentDataNormal) DataProvider.IncreaseTalent0Progress();
        else DataProvider.IncreaseTalent1Progress();
        DataProvider.ApplyTalentEffect(talent);
    }

    public static void RaiseOnUpgradeTalent(int id) => onUpgradeTalent?.Invoke(id);
}
