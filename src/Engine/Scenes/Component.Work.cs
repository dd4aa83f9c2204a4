namespace Toybox;

// Work that takes several frames and ends with its component.
public abstract partial class Component
{
    CancellationTokenSource? _destroyed;

    /// <summary>Cancelled when this component is destroyed; for calls that take a token.</summary>
    public CancellationToken DestroyToken
    {
        get
        {
            _destroyed ??= new();
            if (IsDestroyed) _destroyed.Cancel();
            return _destroyed.Token;
        }
    }

    /// <summary>Starts work that ends with this component. It runs at once up to its first wait.</summary>
    public Work Run(Func<Task> work) => Work.Start(work, this, whileActive: false);

    /// <summary>The same, but it also ends when the component is switched off.</summary>
    public Work RunWhileActive(Func<Task> work) => Work.Start(work, this, whileActive: true);
}
