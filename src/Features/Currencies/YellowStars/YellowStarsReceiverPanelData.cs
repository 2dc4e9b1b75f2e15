using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Core.PanelService;

namespace Brimvale.Features.YellowStars;

public readonly record struct PendingAnimation(Vector2 StartingPosition, int StarsAmount);

/// <summary>The stars that wait to fly. The open panel takes them out, so that later ones join the first.</summary>
public sealed record YellowStarsReceiverPanelData(EAnalyticsPlacementType RewardPlacement) : UIPanelData
{
    public Queue<PendingAnimation> PendingAnimations { get; } = [];
    public bool IsClosed { get; set; }

    public void AddAnimation(Vector2 startingPosition, int starsAmount) => PendingAnimations.Enqueue(new(startingPosition, starsAmount));
}
