namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Blue is the player's and red the opponent's, in texts on dark ground.</summary>
static class LaneColors
{
    public static readonly Color Own = Color.FromRgb(0x8FD6FF);
    public static readonly Color Rival = Color.FromRgb(0xFF9C9C);

    /// <summary>That of energy.</summary>
    public static readonly Color Gain = Color.FromRgb(0x6BF2DC);
}
