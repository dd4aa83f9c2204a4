namespace Game;

/// <summary>Something that explains itself when it is tapped, unless the tap is meant for something else.</summary>
public interface IInfoPopup
{
    void DisableShowInfoPopup();
    void EnableShowInfoPopup();
}
