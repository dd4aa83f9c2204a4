namespace WendleServices;

/// <summary>Keeps the place of a service for messages from afar on scene objects. It does nothing.</summary>
public class MessagingServiceManager : Component;
