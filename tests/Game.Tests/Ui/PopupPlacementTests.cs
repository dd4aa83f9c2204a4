namespace Game.Tests.Ui;

public class PopupPlacementTests
{
    /// <summary>A popup of 600 x 300 on a canvas of 1080 x 1920, whose points count from its middle.</summary>
    [Theory]
    [InlineData(0, 0, 0, 100, false, 0)]
    [InlineData(0, 540, 0, 640, false, 0)] // its top just touches the padding
    [InlineData(0, 541, 0, 141, true, 0)]
    [InlineData(0, -950, 0, -850, false, 0)]
    [InlineData(-500, 0, -220, 100, false, -270)] // the arrow stops before the corner
    [InlineData(400, 0, 220, 100, false, 180)]
    public void It_stays_on_the_canvas_and_its_arrow_on_it(float anchorX, float anchorY, float x, float y, bool isBelow, float arrow)
    {
        var place = PopupPlacement.At(new(anchorX, anchorY), new(1080, 1920), new(600, 300), pivotY: 0, offset: new(0, 100), padding: 20);
        Assert.Equal(new(new(x, y), isBelow), place);
        Assert.Equal(arrow, PopupPlacement.ArrowAt(anchorX, place.Position.X, 600, 30));
    }
}
