using System.Numerics;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.PlayerLevel;

public sealed class UIBlueStarsGainPanelData(long amount, Vector2 position, bool showLevelDisplay, SceneObject? displayLevelDisplayGO)
    : UIPanelData
{
    /// <summary>More stars arrived while the first were still flying.</summary>
    public event Action<long>? OnMoreRewards;

    public long Amount { get; set; } = amount;
    public Vector2 Position { get; } = position;
    public bool Done { get; set; }
    public bool ShowLevelDisplay { get; } = showLevelDisplay;
    public SceneObject? DisplayLevelDisplayGO { get; } = displayLevelDisplayGO;

    public void TriggerMoreRewards(long more) => OnMoreRewards?.Invoke(more);
}
