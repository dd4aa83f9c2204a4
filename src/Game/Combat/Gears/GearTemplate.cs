/*
 * Builds the object tree of a gear, with all its components on the root and its painted parts
 * below. The parts come first as locals, because the same instances go both into the tree and into
 * the components that steer them. The look follows, since the feedbacks call it, then the gear,
 * which takes look and feedbacks, and last the root that joins them. No particular gear is needed
 * here: the painters receive its data as an argument.
 */
namespace Game.Combat;

/// <summary>What every gear is made of. Its data decides how the parts look.</summary>
static class GearTemplate
{
    /// <summary>
    /// Shared by both texts and the smoke, the highest order here, past the body's group at 100 and
    /// the merge line at 160.
    /// </summary>
    const int PowerOrder = 700;

    public static SceneObject Build()
    {
        // The numbers layer the parts: slot and glows below 0, the plate at 0, the picture at 2,
        // and rims, level and marks from 4 to 10.
        var plate = new GearShape("Plate", 0, static (c, gear) => c.GearPlate(gear));
        var level = new GearShape("Level", 8, static (c, gear) => c.GearLevel(gear));
        var slot = new GearShape("Slot", -10, static (c, gear) => c.GearSlot(gear.GridData));
        var border = new GearShape("Border", 4, static (c, gear) => c.GearRim(gear.GridData, SKColors.White.Fade(.9f), 6));
        var outline = new GearShape("Selected", 5, static (c, gear) => c.GearRim(gear.GridData, SKColors.White, 8));
        outline.Object.Active = false;
        // The clips find the outline by its name "Selected", so the two must be renamed together.
        // "In" switches it on and "Out" off; it starts hidden.
        var selected = new Animator(
            new Clip("In", .14f) { ClipTrack.Active("Selected", new Curve((0, 1f))) },
            new Clip("Out", .05f) { ClipTrack.Active("Selected", new Curve((0, 0f))) });

        var picture = new SpriteRenderer { Order = 2 };
        // Tied to GearArt.Cell, so that the scale follows when the size of a painted cell changes.
        var shadow = new SceneObject("Shadow") { Scale = new(Camera.CanvasUnits / GearArt.Cell) };
        var group = new DrawGroup { Order = 100 };
        var mark = new GearShape("CanMerge", 9, static (c, gear) => c.GearMergeMark(gear.GridData));
        // Hidden until GearMergeHint finds a twin; that component then switches it with each
        // change in the list of gears.
        mark.Object.Active = false;
        var could = new GearShape("CouldHelp", 7, static (c, gear) => c.GearPartner(gear.GridData, helps: false));
        var linked = new GearShape("Helps", 7, static (c, gear) => c.GearPartner(gear.GridData, helps: true));
        var gains = new SceneObject("Gains") { Active = false };
        // Painted just like "Helps", but a shape of its own, because GearStatusVFX steers this one
        // and GearSynercyHint the other.
        var glow = new GearShape("Buffed", -5, static (c, gear) => c.GearPartner(gear.GridData, helps: true));
        glow.Object.Active = false;
        var isNew = new GearShape("New", 10, static (c, gear) => c.GearNewMark(gear.GridData));
        var newGlow = new GearShape("NewGlow", -6, static (c, gear) => c.GearNewGlow(gear.GridData));
        isNew.Object.Active = newGlow.Object.Active = false;
        var stars = new SceneObject("Stars");
        // Holds the animator, since its clips address a child of this object.
        var body = new SceneObject("Body")
        {
            Components = [selected],
            Children = [slot.Object, newGlow.Object, glow.Object, plate.Object, shadow, new SceneObject("Picture") { Components = [picture] }, level.Object, border.Object, outline.Object, could.Object, linked.Object, mark.Object, isNew.Object],
        };
        var holder = new SceneObject("Holder") { Components = [group], Children = [body] };
        var preview = new GearPreview();

        var power = new WorldText("", Style.Caption with { Size = 40 }) { Order = PowerOrder };
        // Two levels: GearStats moves and scales the outer object, and sets text, colour and
        // opacity on the inner one. It stays hidden until ShowCpUi.
        var label = new SceneObject("Power") { Active = false, Children = [new SceneObject("Value") { Components = [power] }] };
        var log = new WorldText("", Style.Caption with { Size = 30 }) { Order = PowerOrder };
        var line = new LineRenderer { Order = 160, Width = .07f, Color = Palette.GreenLight.Fade(.8f) };

        // Doesn't play on its own, so a new gear appears without a puff until someone starts it.
        // The trail is held back by its inactive object instead.
        var smoke = new Particles("Puff") { PlaysOnEnable = false, Order = PowerOrder };
        var trail = new SceneObject("Trail") { Active = false, Components = [new Particles("GearTrail") { Order = 90 }] };

        var look = new GearLook { Holder = holder, Group = group, Body = body, Plate = plate, Level = level, Slot = slot, Border = border, Outline = outline };
        var feedbacks = new SceneObject("Feedbacks");
        // Puts each player under the one "Feedbacks" object. Called without steps it still returns
        // a player, so UpgradedFeedback is filled though it does nothing.
        FeedbackPlayer Feedback(params FeedbackStep[] steps)
        {
            var player = new FeedbackPlayer();
            foreach (var step in steps) player.Add(step);
            feedbacks.Add(player);
            return player;
        }

        // Slot and border are the very shapes that the look holds, so a change through either
        // shows in both. The steps are lambdas: they call the look when played, not now.
        var gear = new Gear
        {
            Renderer = picture, Look = look, PreviewLook = preview, Slot = slot, Border = border, Selected = selected,
            TrailEffect = trail, AppearSmoke = smoke,
            AppearFeedback = Feedback(new CallStep(() => look.Burst(1.12f, .24f))),
            MergeFeedback = Feedback(new CallStep(() => look.Nod(2))),
            SynercyBuffFeedback = Feedback(new CallStep(() => look.Nod())),
            SynercyBuffedFeedback = Feedback(new CallStep(() => look.Nod(1.4f))),
            SynercyTriggerFeedback = Feedback(new CallStep(() => look.Nod())),
            UpgradedFeedback = Feedback(),
            NearbyFeedback = Feedback(new CallStep(() => look.Nod())),
            NearbyOnDropFeedback = Feedback(new CallStep(() => look.Nod(1.4f))),
        };
        // The components belong together on this object: GearStats and GearMergeHint look up their
        // Gear here, and a merge requires Gear, GearLog and GearMergeHint from it. The preview
        // hangs beside the holder and not in it, apart from the gear's own body.
        return new()
        {
            Layer = Layers.Gears,
            Components =
            [
                gear,
                new SimpleStatHolder { InitList = [new(StatName.Attack, 1), new(StatName.AttackSpeed, 1), new(StatName.AnimationSpeed, 1)] },
                new DragDropHandler(),
                new StatusManager(),
                new GearShadow { Shadow = shadow },
                look,
                new GearStats { CpUi = label, CpText = power },
                new GearLog { Text = log },
                new GearStatusVFX { Glow = glow },
                new NewGearAppearCheck { NewGear = isNew, NewGearGlow = newGlow },
                new GearMergeHint { Line = line, Mark = mark, HintFeedback = Feedback(new CallStep(() => look.Nod(2))) },
                new GearSynercyStars { Stars = stars },
                new GearSynercyHint { Could = could, Linked = linked, Mark = gains, MarkFeedback = Feedback(new CallStep(() => Tween.PunchScale(gains, .3f, .2f, vibrato: 5))) },
            ],
            Children = [holder, preview.Object, stars, gains, label, new SceneObject("Log") { Active = false, Components = [log] }, new SceneObject("MergeLine") { Components = [line] }, new SceneObject("Smoke") { Components = [smoke] }, trail, feedbacks],
        };
    }
}
