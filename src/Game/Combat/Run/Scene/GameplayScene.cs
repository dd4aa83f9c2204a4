using System.Reflection;

namespace Game.Combat;

/// <summary>The scene of a run.</summary>
public static class GameplayScene
{
    public const string Name = "Run";

    public static async Task Prepare(IProgress<float> progress)
    {
        await Battlefield.Load(4);
        await Sprites.Load("interface", "small", "combat", "gears", "skills", "creatures-parts", "tansy-parts");
        progress.Report(1);
    }

    public static SceneObject Build()
    {
        var scene = new SceneObject("Gameplay") { RunCamera.Build(), Battlefield.Build(4) };
        var canvas = new Canvas("Canvas") { new UINagivator { SaveOnDestroy = false } };
        scene.Add(canvas);
        foreach (var name in (string[])["BagScene", "PlayerUnit", "GearOrganizer", "RunHud", "RewardPhaseTraitShop", "RewardPhaseGearChest"])
        {
            try
            {
                if (Type.GetType($"Game.Combat.{name}")?.GetMethod("Build", BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic, []) is not { } build) continue;
                var part = (SceneObject)build.Invoke(null, null)!;
                (part is UiObject and not Canvas ? canvas : scene).Add(part);
            }
            catch (TargetInvocationException error) { Log.Error(error.InnerException!, name); }
        }
        scene.Add(ToastNotification.Build());
        return scene;
    }
}
