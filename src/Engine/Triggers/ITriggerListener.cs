namespace Toybox;

/// <summary>A component that is told what its object's shapes meet, in the fixed steps.</summary>
public interface ITriggerListener
{
    /// <summary>Also when either shape is switched on while they overlap.</summary>
    void OnTriggerEnter(Collider other) { }
    void OnTriggerStay(Collider other) { }
    /// <summary>Also when the other one is switched off or gone.</summary>
    void OnTriggerExit(Collider other) { }
}
