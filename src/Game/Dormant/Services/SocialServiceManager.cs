namespace WendleServices;

/// <summary>Keeps the place of a service for friends on scene objects. It does nothing.</summary>
public class SocialServiceManager : Component;
