using System.Numerics;
using Brimvale.Common.Rewards;
using Newtonsoft.Json;

namespace Brimvale.Common.RewardPacks;

/// <summary>A closed card pack. Which pack it turns into is settled; what it holds is rolled when it is claimed.</summary>
public sealed class PackCardRewardData() : RewardData(ERewardType.RewardPackCards), IAmountRewardInfo
{
    /// <summary>The pack that opens.</summary>
    public string Id = "";

    /// <summary>The pack as it is received.</summary>
    public string OriginalPackId = "";

    /// <summary>What it looks like, click by click.</summary>
    public List<string> CardPackUpgradeHistoryIds = [];

    public int Price;
    public float RarityFactor = 5;
    public List<CardRewardInfo> Infos = [];
    public CardDuplicateBoostData? CardDuplicateBoostData;
    public BonusItemData? BonusItemData;

    /// <summary>All that it could have become, so that its odds give nothing away.</summary>
    public PackContentSnapshot? MaxUpgradeContent;

    // Only shown: a claim opens one pack, whatever the count.
    [JsonProperty] int _amount = 1;

    public BigInteger GetAmount() => _amount;

    public bool TryStackWith(IAmountRewardInfo? other)
    {
        if (other is not PackCardRewardData pack || pack.OriginalPackId != OriginalPackId) return false;
        _amount += pack._amount;
        return true;
    }
}
