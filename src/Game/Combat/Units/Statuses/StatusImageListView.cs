namespace Game.Combat;

/// <summary>A row of icons for all that lasts on somebody.</summary>
public sealed class StatusImageListView(StatusManager statuses, float side) : Component
{
    readonly List<Image> _images = [];
    int _version = -1;

    protected override void OnUpdate()
    {
        if (!statuses.Exists() || _version == statuses.Version) return;
        _version = statuses.Version;
        var count = 0;
        foreach (var status in statuses.GetAll())
        {
            if (StatusIconProfiles.Default.GetIcon(status.Type) is not { } icon) continue;
            if (count == _images.Count)
            {
                _images.Add(new(icon, side));
                Object.Add(_images[count]);
            }
            (_images[count].Key, _images[count].Active) = (icon, true);
            count++;
        }
        for (; count < _images.Count; count++) _images[count].Active = false;
    }
}
