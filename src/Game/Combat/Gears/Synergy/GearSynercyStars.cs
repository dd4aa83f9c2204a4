namespace Game.Combat;

/// <summary>
/// Shows how far a chosen gear reaches: a star on every cell from which a neighbour would count, bright where one stands.
/// It also tints all gears that could be partners, and marks whoever gains.
/// </summary>
public partial class GearSynercyStars : Component
{
    readonly List<GearSynercyHint> _potentialGear = [], _inSynercyGears = [];
    readonly List<BuffSource> _buffSources = [];
    readonly List<BuffData> _buffDatas = [];
    BagContentDropArea? _bagDropArea;
    Gear? _relativeGear;
    bool _isShow, _isShowStars;

    Gear Gear => field ??= Object.Require<Gear>();
    GearSynercyHint Hint => field ??= Object.Require<GearSynercyHint>();

    /// <summary>The parent of the stars.</summary>
    public required SceneObject Stars { get; init; }
    /// <summary>Choosing the gear doesn't show them.</summary>
    public bool LockShowSynergy { get; set; }
    /// <summary>They are in the middle of their show; hints wait meanwhile.</summary>
    public bool InShowingSynercy { get; set; }
    public IReadOnlyList<BuffData> BuffDatas => _buffDatas;

    // ---- what there is to show ----

    public void Build()
    {
        foreach (var data in _buffDatas) data.Star.Destroy();
        _buffDatas.Clear();
        _buffSources.Clear();
        ClearEffects();
        ClearInSynercyGears();
        ClearPotentialGearHint();
        foreach (var skill in Gear.Skills)
            foreach (var component in skill.Components)
                if (component is ActivateBaseOnGearNearbyComponent nearby) _buffSources.Add(new(nearby, [.. skill.Data.NearbyPositions.Except(Gear.PlacementPoints)]));
        foreach (var source in _buffSources)
            foreach (var cell in source.StarPositions) _buffDatas.Add(new(Gear, source, cell, Stars));
        if (!_isShow) return;
        foreach (var data in _buffDatas) data.Show();
        CollectPotentialGears();
    }

    /// <summary>It could help that gear, or be helped by it.</summary>
    public bool CanSynercy(Gear checkGear)
    {
        foreach (var source in _buffSources) if (source.Component.TargetFinderGearNearby.IsItemValid(checkGear)) return true;
        return false;
    }

    /// <summary>A star shines for that gear.</summary>
    public bool InSynercy(Gear checkGear)
    {
        foreach (var data in _buffDatas) if (data.HoverGear == checkGear) return true;
        return false;
    }

    public bool HasGearInGrid(Vector2Int cell, [NotNullWhen(true)] out IBagGridItem? item)
    {
        item = null;
        return _bagDropArea is not null && _bagDropArea.TryGetGearAt(cell, out item) && item is not null;
    }

    // ---- showing and hiding ----

    public void OnSelected(bool selected)
    {
        _isShowStars = selected;
        if (selected)
        {
            if (!_isShow) ShowEffect();
            return;
        }
        Hint.RevertColor();
        foreach (var hint in _potentialGear) if (hint.Exists()) hint.RevertColor();
        HideStars();
        _isShow = false;
    }

    public void ShowEffect()
    {
        if (LockShowSynergy) return;
        _isShow = true;
        foreach (var data in _buffDatas) data.Show();
        CollectPotentialGears();
    }

    public void HideEffect()
    {
        _isShow = false;
        Fetch();
        if (_buffSources.Count == 0) UpdateSynercyIfNoHasSynercySkill();
    }

    public void HideEffectIfShowed()
    {
        if (_isShow) HideEffect();
    }

    public void HideStars()
    {
        foreach (var data in _buffDatas) data.Hide();
    }

    /// <summary>The callouts of its synergies.</summary>
    public void ClearEffects() => FloatingTextSpawner.Instance?.DestroyAllSynercyTextFromSource(Object);

    /// <summary>Lays the stars out for a picture away from the bag.</summary>
    /// <param name="space">World units of a cell there.</param>
    public void ShowStars(Vector2 pivot, float space, float scale, int sortingOrder)
    {
        foreach (var data in _buffDatas) data.Preview(pivot + (Gear.Offset + data.GridPosition.ToVector2()) * space, scale, sortingOrder);
    }

    /// <summary>All others in the bag show, one after the other, what this one means to them.</summary>
    public async Task TriggerHidingEffectOfOtherGears(float delay)
    {
        await Frame.Seconds(delay);
        if (_bagDropArea is null) return;
        foreach (var other in _bagDropArea.GetGearsByTopDownLeftRight(false))
        {
            if (other == Gear || other.Object.Get<GearSynercyStars>() is not { } stars) continue;
            stars._relativeGear = Gear;
            stars.Fetch();
            stars._relativeGear = null;
        }
    }

    // ---- every frame ----

    /// <summary>Finds out which stars shine now.</summary>
    public void Fetch()
    {
        if (_bagDropArea is null) return;
        var anchor = Gear.GetGridAnchorPosition(null);
        var gains = false;
        foreach (var data in _buffDatas)
        {
            data.Place(anchor, _bagDropArea);
            var isBright = CheckStarGear(data);
            if (isBright && _potentialGear.Count > 0)
            {
                if (data.BuffSource.Component.IsTargetSelf()) gains = true;
                else data.HoverGear!.Object.Get<GearSynercyHint>()?.SetMarkActive(true, 1);
            }
            data.UpdateStarVisible(_bagDropArea);
        }
        if (gains) Hint.SetMarkActive(true, 1);
    }

    protected override void OnStart()
    {
        _bagDropArea = Gear.Bag?.ContentDropArea;
        Gear.OnSelected += OnSelected;
        Build();
        // What came out of a merge is chosen before its first frame.
        if (Gear.IsSelected) OnSelected(true);
    }

    protected override void OnLateUpdate()
    {
        if (Gear.IsDestroyed) return;
        // In the hand it shows what it would do there, chosen or not.
        if (Gear.InDragging && !_isShow) ShowEffect();
        else if (_isShow && !_isShowStars && !Gear.InDragging) OnSelected(false);

        if (!_isShow && !_isShowStars)
        {
            if (Gear.InCounter || Gear.InBench) Hint.RevertColor();
            ClearPotentialGearHint();
            return;
        }
        if (_isShow)
        {
            if (_buffSources.Count == 0) UpdateSynercyIfNoHasSynercySkill();
            else
            {
                HintGearColors(_buffSources[0].Component.IsTargetSelf());
                Fetch();
            }
        }
        if (_buffSources.Count > 0) ShowAreaEffected();
    }

    protected override void OnDisable()
    {
        ClearEffects();
        ClearInSynercyGears();
        ClearPotentialGearHint();
    }

    /// <summary>The gear for which a star would shine, whoever else reaches it.</summary>
    Gear? CheckGear(BuffData data)
    {
        if (_relativeGear is not null && data.BuffSource.Component.IsTargetSelf()) return null;
        if (!HasGearInGrid(data.RealtimeGridPosition, out var item) || item is not Gear gear || gear == Gear) return null;
        if (_relativeGear is not null && gear != _relativeGear) return null;
        return data.BuffSource.Component.TargetFinderGearNearby.IsItemValid(gear) ? gear : null;
    }

    /// <summary>Each partner lights one star: the one that found it first keeps it for as long as it reaches it.</summary>
    bool CheckStarGear(BuffData data)
    {
        var found = CheckGear(data);
        if (found is not null)
            foreach (var other in _buffDatas)
            {
                if (other == data || other.HoverGear != found) continue;
                other.RealtimeGridPosition = other.GridPosition + data.RealtimeGridPosition - data.GridPosition;
                if (CheckGear(other) != found) continue;
                found = null;
                break;
            }
        data.HoverGear = found;
        data.IsActive = found is not null;
        return data.IsActive;
    }

    void ShowAreaEffected()
    {
        ClearInSynercyGears();
        // Once it lies in the bag, its stars say enough.
        if (Gear.InBag) return;
        foreach (var data in _buffDatas)
        {
            if (!data.IsActive || data.HoverGear is not { } partner || partner.Object.Get<GearSynercyHint>() is not { } hint) continue;
            hint.SetInSynercyColor();
            if (!data.BuffSource.Component.IsTargetSelf()) hint.SetMarkActive(true, 1);
            _inSynercyGears.Add(hint);
        }
    }

    void ClearInSynercyGears()
    {
        foreach (var hint in _inSynercyGears) if (hint.Exists()) hint.RevertColor();
        _inSynercyGears.Clear();
    }

    // ---- possible partners ----

    void CollectPotentialGears()
    {
        if (_bagDropArea is null) return;
        foreach (var gear in _bagDropArea.GetGears(false))
        {
            if (gear.Object.Get<GearSynercyHint>() is not { } hint || _potentialGear.Contains(hint)) continue;
            if (CanSynercy(gear) || hint.SynercyStars.CanSynercy(Gear)) _potentialGear.Add(hint);
        }
    }

    void ClearPotentialGearHint()
    {
        if (_potentialGear.Count == 0) return;
        Hint.RevertColor();
        foreach (var hint in _potentialGear) if (hint.Exists()) hint.RevertColor();
        _potentialGear.Clear();
    }

    void HintGearColors(bool isBuffSelf)
    {
        Hint.RevertColor();
        foreach (var hint in _potentialGear)
        {
            if (!hint.Exists()) continue;
            if (isBuffSelf) hint.SetCanBuffSelfColor();
            else hint.SetCanBuffOtherColor();
            hint.SetMarkActive(false, 0);
        }
        foreach (var hint in _potentialGear)
        {
            if (!hint.Exists() || hint.Gear.IsDestroyed || !hint.SynercyStars.Gives(Gear)) continue;
            Hint.SetMarkActive(true, 1);
            break;
        }
    }

    bool Gives(Gear gear)
    {
        foreach (var source in _buffSources)
            if (!source.Component.IsTargetSelf() && source.Component.Targets.Contains(gear)) return true;
        return false;
    }

    /// <summary>A gear that reaches nobody may still be reached.</summary>
    void UpdateSynercyIfNoHasSynercySkill()
    {
        HintGearColors(isBuffSelf: true);
        foreach (var hint in _potentialGear)
        {
            if (!hint.Exists()) continue;
            foreach (var data in hint.SynercyStars._buffDatas)
            {
                if (!data.BuffSource.Component.Targets.Contains(Gear)) continue;
                (data.BuffSource.Component.IsTargetSelf() ? hint : Hint).SetMarkActive(true, 1);
                break;
            }
        }
    }
}
