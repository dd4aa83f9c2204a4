namespace Game;

/// <summary>One layer of pages.</summary>
public sealed class PageContainer(int layer) : ScreenStack($"Pages {layer}")
{
    public IReadOnlyList<GameScreen> Pages => Open;
}
