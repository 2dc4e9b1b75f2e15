using Brimvale.Common.Rewards;

namespace Brimvale.Common.RewardPacks;

/// <summary>What a pack holds besides cards: so many slots, each drawn from the items and scaled between the two amounts.</summary>
public sealed class BonusItemData
{
    public int ItemSlots;
    public float AmountBottom;
    public float AmountTop;
    public List<BonusItemProbabilityData> Items = [];
}

public sealed class BonusItemProbabilityData
{
    public ERewardType RewardType;
    public float Probability;
    public int AmountBase;
}

public sealed class CardDuplicateBoostData
{
    public int SharedCardBoost;
    public int UniqueCardBoost;
}

/// <summary>How many different cards a pack holds, and how many of them belong to a hero.</summary>
public sealed class CardRewardInfo
{
    public int Index;
    public int MinPickedCardType;
    public int MaxPickedCardType;
    public int GuaranteedUniqueHeroCard;
}

/// <summary>A <see cref="CardRewardInfo"/> as a row of the balance sheet.</summary>
public sealed record CardRewardInfoSheetData(int UnlockedCardCount, int MinPickedCardType, int MaximumPickedCardType,
    int GuaranteedUniqueHeroCard);

/// <summary>The chance that a pack turns into a better one while it opens.</summary>
public sealed record CardPackUpgradeData(IRewardPackConfig PackCardRewardDefinition, float Probability);

/// <summary>The saved chain of a pack's upgrades.</summary>
public sealed class PackCardRewardUpgradeData
{
    public PackCardRewardUpgradeData? UpgradePackCardRewardData;
    public float Probability;
}

/// <summary>One of the packs that a pack may turn out to be.</summary>
/// <param name="CumulativeProbability">The chance of this one or a better one.</param>
public sealed record BonusTierSnapshot(BonusItemData? BonusItemData, float CumulativeProbability, List<CardRewardInfo> Infos,
    CardDuplicateBoostData? CardDuplicateBoostData);

/// <summary>Everything from which a pack's drop rates are worked out. The id and the card table are those of its best tier.</summary>
public sealed record PackContentSnapshot(string PackId, List<CardRewardInfo> Infos, CardDuplicateBoostData? CardDuplicateBoostData,
    List<BonusTierSnapshot> BonusTiers);
