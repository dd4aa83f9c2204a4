/*
 * Shows a unit's statuses as icons with counts, rebuilt only when the manager's Version has moved.
 * Each update that finds a change groups the icon keys, fills the pairs in _images from the front,
 * adds pairs when they run out and hides the rest.
 */
namespace Game.Combat;

/// <summary>A row of icons for all that lasts on somebody. What came several times is counted.</summary>
public sealed class StatusImageListView(StatusManager statuses, float side) : Component
{
    readonly List<(Image Icon, Label Count)> _images = [];
    /// <summary>
    /// Versions start at 0 and only rise, so -1 makes the first update fill the row.
    /// </summary>
    int _version = -1;

    protected override void OnUpdate()
    {
        if (!statuses.Exists() || _version == statuses.Version) return;
        _version = statuses.Version;
        var count = 0;
        foreach (var same in StatusIconProfiles.Default.GetIcons(statuses.GetAll().Select(static status => status.Type)).GroupBy(static icon => icon))
        {
            // Pairs are reused and never removed, so one is made only when count has passed the
            // last.
            if (count == _images.Count)
            {
                _images.Add((new(same.Key, side), new("", Style.Caption with { Size = .7f * side }) { Wraps = false }));
                Object.Add(_images[count].Icon);
                Object.Add(_images[count].Count);
            }
            var (image, number) = _images[count++];
            (image.Key, image.Active, number.Active) = (same.Key, true, same.Count() > 1);
            number.Text = $"x{same.Count()}";
        }
        // Going from three icons to one switches off pairs 1 and 2.
        for (; count < _images.Count; count++) _images[count].Icon.Active = _images[count].Count.Active = false;
    }
}
