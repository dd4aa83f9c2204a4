namespace WendleServices;

/// <summary>Keeps the place of a second source of adverts on scene objects. It does nothing.</summary>
public class AdMediationManager : Component;
