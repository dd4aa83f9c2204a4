using BrelvoInternal;
using Toybox;
using WendleServices;

namespace Mislaid.Desktop.Services;

/// <summary>
/// Stands in for what a phone's publisher and store do. Nothing leaves the machine, and nothing costs money.
/// </summary>
public sealed class LocalServices : IDisposable
{
    readonly LocalPublisher _publisher;

    LocalServices(string dataFolder, ServiceSettings? settings)
    {
        Settings = settings ?? ServiceSettings.Load(dataFolder);
        _publisher = new(this, Path.Combine(dataFolder, "events"));
    }

    /// <summary>May change while the game runs.</summary>
    public ServiceSettings Settings { get; set; }

    /// <summary>The place of their own overlays among the canvases.</summary>
    internal int OverlayOrder { get; set; }

    /// <summary>Gives the running engine's game its services. Belongs before the game's own start.</summary>
    /// <param name="settings">When somebody has read them already.</param>
    public static LocalServices Connect(ServiceSettings? settings = null)
    {
        var services = new LocalServices(Engine.Current.Options.DataFolder, settings);
        BVManager.Connect(services._publisher);
        IAPManager.Store = new LocalStore(services);
        CloudServices.Initialize = services.StartCloud;
        BrelvoApp.appKey = services.Settings.AppKey;
        BrelvoApp.init();
        return services;
    }

    public void Dispose()
    {
        BVManager.Connect(null);
        IAPManager.Store = null;
        CloudServices.Initialize = static () => Task.CompletedTask;
        _publisher.Dispose();
    }

    async Task StartCloud()
    {
        var rule = Settings.Cloud;
        if (rule.Delay > 0) await Frame.RealSeconds(rule.Delay);
        if (rule.Answer is not (ServiceAnswer.Ask or ServiceAnswer.Yes)) throw new IOException("the cloud is closed today");
    }
}
