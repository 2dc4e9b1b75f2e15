namespace Brimvale.Common.Mining;

/// <summary>The stock of pickaxes, bombs and drills, which is topped up every day.</summary>
public interface IMiningToolsService
{
    /// <summary>A tool's amount has changed, or the number of videos left for it.</summary>
    event Action<MiningToolType>? OnMiningToolAmountsChanged;

    bool HasAnyTool();
    bool HasAnyPickaxe();
    int GetMiningToolAmount(MiningToolType toolType);

    /// <summary>What midnight tops it up to, with the guild's perk.</summary>
    int GetMiningToolMaxAmount(MiningToolType toolType);

    /// <summary>How many more can be had for a video today.</summary>
    int GetMiningToolRVAmount(MiningToolType toolType);

    int GetMiningToolMaxRVAmount(MiningToolType toolType);
    int GetMiningToolDamage(MiningToolType toolType);
    string? GetMiningToolIcon(MiningToolType toolType);
    IMiningToolAnimationInfo? GetMiningToolAnimationInfo(MiningToolType toolType);
    void IncreaseMiningToolAmount(MiningToolType toolType, int amount);
    void DecreaseMiningToolAmount(MiningToolType toolType, int amount);

    /// <summary>Shows a video for one more of the tool, if one is left today.</summary>
    void TryPurchaseWithRV(MiningToolType toolType);

    /// <summary>Takes one of the tool, and calls back before it returns.</summary>
    void TryPurchase(MiningToolType toolType, Action? onSuccess, Action? onFailure);

    MiningToolType GetMiningToolTypeInQuickMining();
    int GetAmountOfToolsToDestroyRowInQuickMining();
    void TryPurchaseQuickMining(int amountOfTools, Action onSuccess);
}
