using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;

namespace Brimvale.Common.Rewards;

/// <summary>Cards that pay for one hero's levels.</summary>
public interface ISpecificHeroCardsRewardInfo : IAmountRewardInfo
{
    string GetHeroId();
}

/// <summary>Cards of which enough unlock one hero.</summary>
public interface ISpecificHeroUnlockCardsInfo : IAmountRewardInfo
{
    string GetHeroId();
}

public interface IRandomHeroRewardInfo : IRewardInfo
{
    int GetLevel();
}

public interface IRandomHeroInListRewardInfo : IRandomHeroRewardInfo
{
    IReadOnlyList<IHeroDefinition> GetList();
}

public interface ISpecificDesignsRewardInfo : IAmountRewardInfo
{
    GearSlotType GetGearSlotType();
}

public interface ISpecificGearRewardInfo : IRewardInfo
{
    string GetGearDefinitionId();
    string GetGearRarityDefinitionId();
}

public interface ISpecificGearSetRewardInfo : IAmountRewardInfo
{
    string GetSetDefinitionId();
    string GetGearRarityDefinitionId();
}

public interface IRandomGearWithRarityRewardInfo : IRewardInfo
{
    int GetRarity();
}

public interface IRandomGearSpecificSlotRewardInfo : IRandomGearWithRarityRewardInfo
{
    GearSlotType GetSlotType();
}

/// <summary>Keys whose grade is still to be drawn; the chances are shares of 1.</summary>
public interface IRandomChestKeysRewardInfo : IRewardInfo
{
    uint GetKeysAmount();
    float GetRareChestKeyProbability();
    float GetEpicChestKeyProbability();
    float GetSChestKeyProbability();
}

public interface ISpecificSGradeGearRewardInfo : IRewardInfo
{
    string DefinitionId { get; }
}

/// <summary>A piece of S-grade gear that has just been enhanced.</summary>
public interface IEnhancedSGradeGearRewardInfo : IRewardInfo
{
    string DefinitionId { get; }
}

public interface ISpecificPetCopyRewardInfo : IAmountRewardInfo
{
    string GetPetId();
}

public interface ISpecificPantheonUnitRewardInfo : IRewardInfo
{
    string GetPantheonUnitId();
}
