using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>Which widget shows which kind of reward, in one size.</summary>
public sealed class RewardsDisplayConfig : Definition
{
    /// <summary>Kinds with a widget of their own; the first row of a kind counts.</summary>
    List<RewardsDisplayConfigItem> RewardsDisplayConfigItems = [];

    /// <summary>The widget of every other kind that has a look.</summary>
    Template? _usualWidget;

    RewardLooks? _looks;

    /// <summary>Asked for the kinds that this one has no widget for.</summary>
    RewardsDisplayConfig? _otherwise;

    public Template? GetWidget(ERewardType rewardType) =>
        RewardsDisplayConfigItems.Find(row => row.RewardType == rewardType)?.DisplayItemPrefab
        ?? (_looks?.Find(rewardType) == null ? null : _usualWidget)
        ?? _otherwise?.GetWidget(rewardType);
}

public sealed class RewardsDisplayConfigItem
{
    public ERewardType RewardType;
    public Template DisplayItemPrefab;
}
