/*
 * Gives the cheat pages and panels one entry to the game's services, and keeps the two switches
 * that decide whether cheats work and whether their buttons show. Most changes go through Allowed,
 * which checks the first switch, marks the save and hands out the service, so a cheat that is off
 * or has no service behind it does nothing. Reads use Get or TryResolve and leave no mark. The
 * only thing held open between calls is the last purchase.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Features.BuildInfo;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Storage;

namespace Brimvale.Features.Cheats;

/// <summary>Asks for each service when it needs it: it reaches into nearly every feature, and many of them ask it in turn.</summary>
public sealed partial class CheatsService(Container services, IStoredSettings settings, World world) : ICheatsService, IDisposable
{
    public const string CheatsAllowedKey = "GameProgressCustomDebuggerActive";
    const string CheatButtonsEnabledKey = "DebugButtonsEnabled";

    float _psDropProba;
    IAPCost? _purchase;

    public event Action? OnCheatsEnabledChanged;
    public event Action<float>? OnPSDropProbaChanged;

    /// <summary>
    /// Read from the settings on each call, so a change there counts from the next cheat on,
    /// without a restart.
    /// </summary>
    public bool CheatsAllowed => settings.GetInt(CheatsAllowedKey) == 1;
    public bool MenuOverlayCheatPanelOpened { get; private set; }
    public bool CheatButtonsEnabled => settings.GetInt(CheatButtonsEnabledKey) == 1;

    /// <summary>
    /// With no guild effort installed, callers get the null service and need no check of their own:
    /// the progress text is then "No guild".
    /// </summary>
    IGuildEffortCheatsService GuildEffort => services.TryResolve<IGuildEffortCheatsService>() ?? new NullGuildEffortCheatsService();
    List<IAPProductDefinition> Products => Get<DefinitionLibrary>().All<IAPProductDefinition>();

    public void SetMenuOverlayCheatPanelOpened(bool opened) => MenuOverlayCheatPanelOpened = opened;

    public void SetCheatButtonsEnabled(bool enabled)
    {
        // Stored before the event is raised, so listeners that read CheatButtonsEnabled already
        // find the new value.
        settings.SetBool(CheatButtonsEnabledKey, enabled);
        OnCheatsEnabledChanged?.Invoke();
    }

    public void SetShortDateFireNotication(bool enabled) => Allowed<INotificationCheatService>()?.SetShortNotifEnabled(enabled);

    public void ForceGuildEffortContribution(Action? onSuccess)
    {
        // Takes the service from GuildEffort rather than Allowed, so onSuccess runs even where no
        // guild effort is installed. With cheats off it isn't called at all.
        if (CheatsAllowed) GuildEffort.ForceGuildEffortContribution(onSuccess);
    }

    public void GuildEffortNextDay() => Allowed<IGuildEffortCheatsService>()?.GuildEffortNextDay();
    public string GetCurrentEffortProgressText() => GuildEffort.GetCurrentEffortProgressText();

    public void UpdateCoins(int coins) => Allowed<ICoinsService>()?.SetAmount(coins);
    public void UpdateDiamonds(int diamonds) => Allowed<IDiamondsService>()?.SetAmount(diamonds);
    public void UpdateHeroTokens(int heroTokens) => Allowed<IHeroTokensService>()?.SetAmount(heroTokens);
    public void UpdateGuildTokens(long guildTokens) => Allowed<IGuildTokensService>()?.SetAmount(guildTokens);
    public void UpdateSGearTokens(long sGearTokens) => Allowed<ISGearTokensService>()?.SetAmount(sGearTokens);
    public void UpdateYellowStars(int yellowStars) => Allowed<IYellowStarsService>()?.SetAmount(yellowStars);
    public void UpdateCharmKeys(int charmKeys) => Allowed<ICharmKeysService>()?.SetAmount(charmKeys);
    public int GetYellowStarsAmount() => Get<IYellowStarsService>().GetAmount();
    public long GetCharmKeysAmount() => Get<ICharmKeysService>().GetAmount();

    public void UpdatePurpleStars(int amount)
    {
        // A negative amount is taken out of the wallet, so -5 removes 5; zero or more is set as
        // pending in the daily packs. The clamp comes before the negation because -int.MinValue
        // doesn't fit an int: that input removes 2147483647 instead.
        if (amount < 0) Allowed<IPurpleStarsWalletService>()?.TryToRemove(-Math.Max(amount, -int.MaxValue), RefreshMode.Instant);
        else Allowed<IPurpleStarsDailyPacksService>()?.SetPendingPurpleStars(amount);
    }

    public float GetPSDropProba() => _psDropProba;

    public void SetNewPSDropProba(float newProba)
    {
        // Set before the event, so a listener that asks GetPSDropProba gets the same number as its
        // argument.
        _psDropProba = newProba;
        OnPSDropProbaChanged?.Invoke(newProba);
    }

    /// <summary>
    /// Without the timed events service the answer is false. ToggleServer passes on the opposite of
    /// this answer.
    /// </summary>
    public bool IsDevServer() => services.TryResolve<ITimedEventsCheatsService>()?.IsDevServer() ?? false;
    public void ToggleServer() => Allowed<ITimedEventsCheatsService>()?.SetDevServer(!IsDevServer());
    public void CreateDebugHighscoreEvent(float duration) => Allowed<ITimedEventsCheatsService>()?.DebugCreateHighscoreEvent(duration);
    public void EndDebugHighscoreEvent() => Allowed<ITimedEventsCheatsService>()?.DebugTimedEventEnd();
    public void Debug_EndInfiniteWavesEvent() => Allowed<IInfiniteWavesCheatService>()?.Debug_EndInfiniteWavesEvent();

    public void Debug_CreateInfiniteWavesEvent(float duration, int league) =>
        Allowed<IInfiniteWavesCheatService>()?.Debug_CreateInfiniteWavesEvent(duration, league);

    public IEnumerable<string> GetIapProductIds() => Products.Select(product => product.GetProductIdBody());

    public void StartPurchase(int productIdIndex)
    {
        // A negative or too large index finds no product and ends here. The product is looked up
        // first, so such an index never reaches Allowed and doesn't mark the save.
        if (Products.ElementAtOrDefault(productIdIndex) is not { } product || Allowed<IIAPService>() is not { } store) return;
        var result = new PurchaseResultDelegate(() => world.Log.Info("Complete cheat Purchase"), Get<IGuidService>().GenerateGuid());
        // The purchase before this one is disposed before its field is overwritten; afterwards
        // nothing here would refer to it. Dispose releases the last one.
        _purchase?.Dispose();
        _purchase = store.CreateCost(product, result);
        _purchase.StartPurchase();
    }

    public void Dispose() => _purchase?.Dispose();

    T Get<T>() where T : notnull => services.Resolve<T>();

    /// <summary>The service to cheat with, or null while cheats are off. The save is marked as touched by a debug tool.</summary>
    T? Allowed<T>() where T : class
    {
        // The check comes before the mark, so a call made while cheats are off leaves the save
        // unmarked. Once they are on, the mark is set even if the service turns out not to be
        // installed and null is returned.
        if (!CheatsAllowed) return null;
        Get<IBuildInfoService>().UsedDebug();
        return services.TryResolve<T>();
    }
}
