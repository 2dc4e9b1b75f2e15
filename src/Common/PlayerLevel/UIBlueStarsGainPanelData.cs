using System.Numerics;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.PlayerLevel;

public sealed record UIBlueStarsGainPanelData(long Amount, Vector2 Position, bool ShowLevelDisplay,
    SceneObject? DisplayLevelDisplayGO) : UIPanelData
{
    /// <summary>More stars arrived while the first were still flying.</summary>
    public event Action<long>? OnMoreRewards;
    public bool Done { get; set; }

    public void TriggerMoreRewards(long more) => OnMoreRewards?.Invoke(more);
}
