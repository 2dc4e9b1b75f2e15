namespace Brimvale.Features.Battle.Board;

/// <summary>
/// The measures of the crate in units, from the middle of its upper edge with y up. All rules of the board use this space.
/// </summary>
public static class BoardField
{
    public const float Width = 7.28f;
    public const float BallRadius = 0.178f;
    public const float Ceiling = -0.36f;
    public const float Floor = -7.7f;

    /// <summary>Where balls leave the hand.</summary>
    public const float DropHeight = -1.53f;

    /// <summary>The rows of a level share the height between these two.</summary>
    public const float RowsTop = -2.19f;
    public const float RowsBottom = -5.74f;

    /// <summary>A ball below this is in the tub.</summary>
    public const float TubHeight = -6.72f;

    public static Rect Box => new(-Width / 2, Floor, Width, Ceiling - Floor);
}
