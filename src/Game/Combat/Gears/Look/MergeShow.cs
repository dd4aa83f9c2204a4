namespace Game.Combat;

/// <summary>What is seen and heard when gears become one: the rules have done it already when it begins.</summary>
static class MergeShow
{
    public const float LeanIn = .09f, Flash = .05f;

    const float BeforeCelebration = LeanIn + Flash + .36f;

    static RisingScale _scale = new();

    static MergeShow() => Engine.Changed += static () => _scale = new();

    /// <summary>Both lean in, a flash in their shape, and the new one bursts out. Each level is larger than the last.</summary>
    public static void Play(Gear gear1, Gear gear2, Gear newGear)
    {
        var old = new SceneObject("Merging") { WorldPosition = gear2.Object.WorldPosition };
        Scenes.Active.Root.Add(old);
        AddPicture(old, gear1);
        AddPicture(old, gear2);
        old.Destroy(LeanIn + Flash);
        Begin(newGear);
    }

    /// <summary>The same for one that grows by itself.</summary>
    public static void Play(Gear gear, Gear newGear) => Play(gear, gear, newGear);

    /// <summary>The page for the highest level, once the merge itself was seen. What follows comes when it closes, or at once when it can't open or a fight has begun.</summary>
    public static void Celebrate(Gear newGear, Action then) => newGear.Run(async () =>
    {
        newGear.SetInteractable(false);
        GearShowPopup.Prepare(newGear.GearData);
        await Frame.Seconds(BeforeCelebration);
        while (UINagivator.Instance is { ModalContainer.IsInTransition: true }) await Frame.Next();
        newGear.SetInteractable(true);
        if (IRunHost.Current is not { IsPacking: false } && UINagivator.Instance is { } navigator
            && navigator.Push<GearLevel5Popup>(GearLevel5Popup.ScreenName, 0, popup => popup.UpdateInfo(newGear, then))) return;
        then();
    });

    /// <summary>Quick merges climb a scale; great ones hush the music.</summary>
    public static void PlaySound(Gear newGear)
    {
        var pitch = _scale.Next(newGear.Level, Time.UnscaledNow);
        SoundManager.Instance.PlaySound(newGear.GetMergeSound(), SoundOptions.Default with { Pitch = pitch });
        if (newGear.Level >= 4) MusicPlayer.Instance.StepBack();
    }

    /// <summary>Light and sparks in the colour of the new level.</summary>
    public static void Spark(GearData result, Vector2 place)
    {
        var effect = Templates.Instantiate(result.MergeAppearVfxName);
        effect.WorldPosition = place;
        Scenes.Active.Root.Add(effect);
    }

    static void Begin(Gear newGear)
    {
        var level = newGear.Level;
        newGear.Look.Burst(size: 1.15f + .07f * level, duration: level >= 5 ? .6f : .1f + .03f * level, delay: LeanIn + Flash);
    }

    static void AddPicture(SceneObject old, Gear gear)
    {
        if (gear.Renderer.Sprite is not { } sprite) return;
        var picture = new SpriteRenderer { Sprite = sprite, Overlay = SKColors.White.Fade(0), Size = gear.Renderer.DrawnSize, SortingLayer = gear.Look.Group.SortingLayer, Order = 610 };
        var from = gear.Renderer.Object;
        var copy = new SceneObject(gear.Object.Name) { Components = [picture] };
        old.Add(copy);
        (copy.WorldPosition, copy.WorldScale, copy.WorldRotation) = (from.WorldPosition, from.WorldScale, from.WorldRotation);
        Tween.Move(copy, Vector2.Zero, LeanIn).Ease(Ease.InQuad);
        Tween.Rotate(copy, 0, LeanIn);
        Tween.To(picture, static it => it.Overlay, static (it, colour) => it.Overlay = colour, SKColors.White, Flash).Delay(LeanIn - .02f);
        Tween.Scale(copy, copy.Scale * 1.15f, Flash).Delay(LeanIn);
    }
}
