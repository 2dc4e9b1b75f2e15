using Brimvale.Common.Jokers;
using Brimvale.Common.Localization;
using Brimvale.Common.Mining;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>What each kind of reward looks and sounds like, in tiles, in the reveal and in flight.</summary>
public sealed class RewardLooks : Definition
{
    List<RewardLook> _kinds = [];

    public RewardLook? Find(ERewardType rewardType)
    {
        foreach (var look in _kinds)
        {
            if (look.RewardType == rewardType) return look;
        }

        return null;
    }

    /// <summary>Each kind of joker and each of the mine's tools has a look of its own.</summary>
    public RewardLook? Find(IRewardInfo reward) => reward switch
    {
        ISpecificJokersRewardInfo jokers => _kinds.Find(look => look.Joker == jokers.GetJokerType()),
        ISpecificMiningToolRewardInfo tools => _kinds.Find(look => look.Tool == tools.GetMiningToolType()),
        _ => Find(reward.GetRewardType()),
    };
}

public sealed class RewardLook
{
    public ERewardType RewardType { get; init; }
    public JokerType? Joker { get; init; }
    public MiningToolType? Tool { get; init; }
    public StringWithTranslation Name { get; init; }
    public string Icon { get; init; } = "";

    /// <summary>The same with a finer line, for the reveal; the icon itself if there is none.</summary>
    public string? LargeIcon { get; init; }

    /// <summary>The tile's frame: "common", "uncommon", "rare", "epic" or "legendary".</summary>
    public string Rarity { get; init; } = "common";

    /// <summary>The colour of the rays behind it.</summary>
    public Color Highlight { get; init; } = Color.White;

    public string ArrivalSound { get; init; } = "coin";

    /// <summary>Fewer icons fly for a kind of which many rewards come at once.</summary>
    public int MostIcons { get; init; } = int.MaxValue;
}
