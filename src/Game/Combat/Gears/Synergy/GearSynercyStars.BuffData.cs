/*
 * Holds one star of a gear: its cell, its partner, its look and whether it may be seen. Place
 * works out the bag cell, position and drawing order, and UpdateStarVisible then decides on
 * visibility from that cell, so it needs Place first. Preview pins a star where it is told until
 * Hide releases it.
 */
namespace Game.Combat;

public partial class GearSynercyStars
{
    /// <param name="StarPositions">From the gear's anchor, without its own cells.</param>
    public sealed record BuffSource(ActivateBaseOnGearNearbyComponent Component, IReadOnlyList<Vector2Int> StarPositions);

    /// <summary>One star.</summary>
    public sealed class BuffData
    {
        // Dim ones lie in the cells, below whatever stands there; bright ones are tied over the seam, where no shadow falls on them.
        const int Dim = 50, Bright = 170, InHand = 590, BrightInHand = 610;
        const float Size = 62;

        readonly Gear _ownerGear;
        readonly ShapeRenderer _renderer;
        readonly Vector2 _toSeam;
        readonly bool _isUpright;

        internal BuffData(Gear ownerGear, BuffSource source, Vector2Int cell, SceneObject parent)
        {
            (_ownerGear, BuffSource, GridPosition) = (ownerGear, source, cell);
            var nearest = ownerGear.PlacementPoints.MinBy(own => (own - cell).ToVector2().LengthSquared());
            // Half the way to the nearest own cell, counted in cells. For a star at (1, 0) beside
            // an own cell at (0, 0) it is (-.5, 0), the shared edge.
            _toSeam = (nearest - cell).ToVector2() / 2;
            // A partner above or below needs an upright cord across the seam, one at the side a
            // level cord.
            _isUpright = nearest.X == cell.X;
            _renderer = new(Painter.Around(0, 0, 150, 150), Paint) { Order = Dim };
            Star = new($"Star {cell}") { Active = false, Components = [_renderer] };
            parent.Add(Star);
        }

        public SceneObject Star { get; }
        public BuffSource BuffSource { get; }
        /// <summary>From the gear's anchor.</summary>
        public Vector2Int GridPosition { get; }
        /// <summary>Its cell in the bag.</summary>
        public Vector2Int RealtimeGridPosition { get; internal set; }
        public bool AllowShowStar { get; private set; }
        public bool PreviewStar { get; private set; }
        /// <summary>The partner for whom it shines.</summary>
        public Gear? HoverGear { get; internal set; }

        public bool IsActive
        {
            get;
            internal set
            {
                // Setting the same value again neither redraws nor punches, so it may be set in
                // every frame.
                if (field == value) return;
                field = value;
                _renderer.Redraw();
                if (value) Tween.PunchScale(Star, .35f, .2f, vibrato: 5);
            }
        }

        /// <summary>
        /// Shining is not enough: both gears must lie in the bag, so a link that is only held over
        /// it has no effect yet.
        /// </summary>
        public bool HasEffect() => IsActive && HoverGear is { InBag: true } && _ownerGear.InBag;

        /// <summary>
        /// Only permits the star; UpdateStarVisible switches it on.
        /// </summary>
        internal void Show() => AllowShowStar = true;

        internal void Hide() => Star.Active = AllowShowStar = PreviewStar = false;

        internal void Preview(Vector2 at, float scale, int order)
        {
            AllowShowStar = PreviewStar = Star.Active = true;
            (Star.WorldPosition, Star.WorldScale, _renderer.Order) = (at, new(scale), order);
        }

        internal void Place(Vector2Int anchor, BagContentDropArea bag)
        {
            // Kept up to date even for a previewed star, whose position and order stay as Preview
            // set them.
            RealtimeGridPosition = GridPosition + anchor;
            if (PreviewStar) return;
            var isOnGrid = _ownerGear.Placeable || _ownerGear.InBag;
            var cell = _ownerGear.BagCell;
            // Off the grid the star follows its gear, with the offset scaled as the gear is.
            var at = isOnGrid ? bag.GetWorldPosition(RealtimeGridPosition) : _ownerGear.Object.WorldPosition + (_ownerGear.Offset + GridPosition.ToVector2()) * _ownerGear.Object.WorldScale.X;
            Star.WorldPosition = IsActive ? at + _toSeam * cell : at;
            // A shining star gets 610 in the hand and 170 otherwise. A dim one gets 590 only while
            // dragged off the grid, else 50.
            _renderer.Order = IsActive ? _ownerGear.InDragging ? BrightInHand : Bright : isOnGrid || !_ownerGear.InDragging ? Dim : InHand;
        }

        /// <summary>
        /// On the grid, stars over locked cells stay hidden; off it, there is no cell to ask about.
        /// </summary>
        internal void UpdateStarVisible(BagContentDropArea bag) =>
            Star.Active = PreviewStar || (AllowShowStar && (!(_ownerGear.Placeable || _ownerGear.InBag) || bag.IsUnlocked(RealtimeGridPosition)));

        void Paint(SKCanvas c)
        {
            if (IsActive)
            {
                // The cord is 93 long and 20 wide, and is drawn first so that the star covers its
                // middle.
                var cord = _isUpright ? Painter.Around(0, 0, 20, Size * 1.5f) : Painter.Around(0, 0, Size * 1.5f, 20);
                c.Block(cord, Tone.Gold, 10, 3, 4, shadow: false);
            }
            c.SynergyStar(Size, IsActive);
        }
    }
}
