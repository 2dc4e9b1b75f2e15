namespace Brimvale.Common.Rewards;

/// <summary>Shards for cards that are chosen at the claim.</summary>
public interface ISpecificRarityRandomCardUpgradeRewardInfo : IAmountRewardInfo
{
    string GetRarityDefinitionId();

    /// <summary>Empty, unless a preview knows the card already.</summary>
    string GetCardDefinitionId();
}

public interface ICardUpgradePackRewardData : IRewardInfo
{
    string GetCardUpgradePackDefinitionId();
}

public interface ISpecificHeroPerkRewardInfo : IRewardInfo
{
    string GetHeroId();
    string GetHeroPerkDefinitionId();
}

public interface ISpecificHeroTreePerkRewardInfo : IRewardInfo
{
    string GetHeroId();
    string GetHeroTreePerkDefinitionId();
}

/// <summary>A kind and nothing more, for showing its icon.</summary>
public sealed record SimpleRewardTypeInfo(ERewardType RewardType) : IRewardInfo
{
    public ERewardType GetRewardType() => RewardType;
}
