/*
 * Runs the stock of mining tools: the daily top-up, purchases paid in tools, and tools earned by
 * watching a video. Tick waits until the saves, the server's time and the mine are ready, then
 * hooks up the refresh once. Amounts change through SetAmount and SetRVAmount, which write to the
 * repository and raise OnMiningToolAmountsChanged only for a real change. Purchases go through
 * MiningToolCost, which comes back here to take the tools away.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.Guild;
using Brimvale.Common.Mining;
using Brimvale.Common.Time;

namespace Brimvale.Features.Mining;

public sealed class MiningToolsService(MiningToolsRepository repository, MiningToolsConfig config, IMiningService mine,
    IDateTimeService time, IAdsService ads, IAnalyticsService analytics, IDataHandler saves, Lazy<IGuildPerksService> perks)
    : IMiningToolsService, ITickable, IDisposable
{
    const MiningToolType MINING_TOOL_TYPE_IN_QUICK_MINING = MiningToolType.Pickaxe;

    bool _initialized;

    public event Action<MiningToolType>? OnMiningToolAmountsChanged;

    /// <summary>
    /// Counts only tools that the config lists, so a saved amount of another type does not matter
    /// here.
    /// </summary>
    public bool HasAnyTool() => config.GetMiningToolInfos().Any(tool => GetMiningToolAmount(tool.ToolType) > 0);
    public bool HasAnyPickaxe() => GetMiningToolAmount(MiningToolType.Pickaxe) > 0;
    public int GetMiningToolAmount(MiningToolType toolType) => repository.GetMiningToolAmount(toolType);
    public int GetMiningToolMaxAmount(MiningToolType toolType) => GetEffectiveMaxAmount(InfoOf(toolType)?.MaxAmount ?? 0);
    public int GetMiningToolRVAmount(MiningToolType toolType) => repository.GetMiningToolRVAmount(toolType);
    public int GetMiningToolMaxRVAmount(MiningToolType toolType) => InfoOf(toolType)?.MaxRVAmount ?? 0;
    public int GetMiningToolDamage(MiningToolType toolType) => InfoOf(toolType)?.Damage ?? 0;
    public string? GetMiningToolIcon(MiningToolType toolType) => InfoOf(toolType)?.Icon;
    public IMiningToolAnimationInfo? GetMiningToolAnimationInfo(MiningToolType toolType) => InfoOf(toolType)?.ToolAnimationInfo;
    public MiningToolType GetMiningToolTypeInQuickMining() => MINING_TOOL_TYPE_IN_QUICK_MINING;
    public int GetAmountOfToolsToDestroyRowInQuickMining() => config.GetAmountOfToolForRowInQuickMining(MINING_TOOL_TYPE_IN_QUICK_MINING);

    /// <summary>
    /// Added up as long, so a full stock plus one is clamped by SetAmount instead of wrapping round
    /// to a negative number.
    /// </summary>
    public void IncreaseMiningToolAmount(MiningToolType toolType, int amount) =>
        SetAmount(toolType, (long)GetMiningToolAmount(toolType) + amount);

    /// <summary>
    /// Does not refuse a shortage: taking 5 from 3 leaves 0. Whether there are enough has to be
    /// settled before this call.
    /// </summary>
    public void DecreaseMiningToolAmount(MiningToolType toolType, int amount) =>
        SetAmount(toolType, (long)GetMiningToolAmount(toolType) - amount);

    public void TryPurchase(MiningToolType toolType, Action? onSuccess, Action? onFailure) => Pay(1, toolType, onSuccess, onFailure);

    public void TryPurchaseQuickMining(int amountOfTools, Action onSuccess) =>
        Pay(amountOfTools, MINING_TOOL_TYPE_IN_QUICK_MINING, onSuccess, null);

    public void TryPurchaseWithRV(MiningToolType toolType)
    {
        if (GetMiningToolRVAmount(toolType) < 1) return;
        ads.CreateRewardedVideoCost(ERewardedVideoTag.MiningTools).TryPurchase(result =>
        {
            // Asked again: another video may have taken the last one meanwhile.
            if (!result.HasSucceeded || GetMiningToolRVAmount(toolType) < 1) return;
            // The tool comes first, so listeners to this change still read the old number of
            // videos; the second change tells them the new one.
            IncreaseMiningToolAmount(toolType, 1);
            SetRVAmount(toolType, GetMiningToolRVAmount(toolType) - 1);
        }, EAnalyticsPlacementType.mining);
    }

    public void Tick()
    {
        // All saves, since the first top-up asks for the guild's perk.
        if (_initialized || !saves.IsAllDataLoaded() || !time.ServerTimeAvailable || !mine.IsAvailable()) return;
        // Set before the hooks are added, so later ticks cannot add them twice.
        _initialized = true;
        time.OnServerDateChanged += TryRefreshToolsAmount;
        repository.WhenLoaded(OnLoaded);
    }

    /// <summary>
    /// Can run before Tick got through, since removing a handler that was never added does nothing.
    /// </summary>
    public void Dispose()
    {
        time.OnServerDateChanged -= TryRefreshToolsAmount;
        repository.OnRepositoryDataLoaded -= OnLoaded;
    }

    // A merge may bring another stock, and one from before today's top-up.
    void OnLoaded()
    {
        TryRefreshToolsAmount();
        // Raised even where nothing was topped up, because loaded or merged data replaces amounts
        // without passing through SetAmount.
        foreach (var tool in config.GetMiningToolInfos()) OnMiningToolAmountsChanged?.Invoke(tool.ToolType);
    }

    void TryRefreshToolsAmount()
    {
        if (!time.IsNewDay(repository.GetLastRefreshAmountsDate(), EClock.Server)) return;
        // Noted before the amounts change, so a listener that leads back here finds the day
        // already dealt with.
        repository.SetLastRefreshAmountsDate(time.ServerNow.Date);
        foreach (var tool in config.GetMiningToolInfos())
        {
            // A top-up never takes tools away: with a maximum of 10, a stock of 3 becomes 10 and a
            // stock of 12 stays. The videos below are set anew instead, so unused ones do not add
            // up.
            SetAmount(tool.ToolType, Math.Max(GetMiningToolAmount(tool.ToolType), GetEffectiveMaxAmount(tool.MaxAmount)));
            SetRVAmount(tool.ToolType, tool.MaxRVAmount);
        }
    }

    /// <summary>
    /// Adds the guild's perk as a percentage: 25 on 10 gives 12.5, and MathF.Round takes a half to
    /// the even neighbour, so 12. The displayed maximum and the top-up both use it and therefore
    /// agree.
    /// </summary>
    int GetEffectiveMaxAmount(int amount)
    {
        var percent = perks.Value.GetCurrentCumulativePerkValue(GuildPerkType.MiningToolsRecharge);
        return percent <= 0 ? amount : (int)MathF.Round((percent / 100 + 1) * amount);
    }

    void Pay(int amount, MiningToolType toolType, Action? onSuccess, Action? onFailure) =>
        new MiningToolCost(amount, toolType, this, analytics)
            .TryPurchase(result => (result.HasSucceeded ? onSuccess : onFailure)?.Invoke(), EAnalyticsPlacementType.mining);

    /// <summary>
    /// Keeps the stock between 0 and int.MaxValue, and stays silent when the clamped amount equals
    /// the old one.
    /// </summary>
    void SetAmount(MiningToolType toolType, long wanted)
    {
        var amount = (int)Math.Clamp(wanted, 0, int.MaxValue);
        if (amount == GetMiningToolAmount(toolType)) return;
        repository.SetMiningToolAmount(toolType, amount);
        OnMiningToolAmountsChanged?.Invoke(toolType);
    }

    void SetRVAmount(MiningToolType toolType, int amount)
    {
        if (amount == GetMiningToolRVAmount(toolType)) return;
        repository.SetMiningToolRVAmount(toolType, amount);
        OnMiningToolAmountsChanged?.Invoke(toolType);
    }

    /// <summary>
    /// Null for a tool that the config lacks; the getters turn that into 0 or null. If a type is
    /// listed twice, the first entry counts.
    /// </summary>
    MiningToolInfo? InfoOf(MiningToolType toolType) => config.GetMiningToolInfos().FirstOrDefault(tool => tool.ToolType == toolType);
}
