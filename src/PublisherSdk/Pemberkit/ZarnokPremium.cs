using Brimvale.Engine.Storage;

namespace Zarnok;

/// <summary>Whether the player is spared the advertisements that come unasked.</summary>
public sealed class ZarnokPremium(Blackboard blackboard, IStoredSettings stored, ZarnokLog log, TimeProvider? time = null)
{
    public const string PremiumKey = "Pemberkit.Premium";
    public const string SessionKey = "premium";

    /// <summary>Holds the Unix second at which a subscription's premium ends.</summary>
    public const string PeriodKey = "Pemberkit.PremiumPeriod";

    /// <summary>While it holds true, videos are not shown and their rewards granted all the same.</summary>
    public const string SuperPremiumKey = "super_premium";

    const string Tag = nameof(ZarnokPremium);

    public bool IsPremium() => IsNoAdsPremium() || IsPeriodActive();

    public bool IsSuperPremium() => blackboard.Get(SuperPremiumKey, false);

    public void EnablePremium()
    {
        if (IsNoAdsPremium()) return;
        log.LogDebug(Module.COMMON, Tag, "User is now PREMIUM");
        Keep(true);
    }

    public void DisablePremium()
    {
        if (!IsPremium()) return;
        log.LogDebug(Module.COMMON, Tag, "User isn't PREMIUM.");
        Keep(false);
    }

    bool IsPeriodActive() => blackboard.Get(PeriodKey, 0L) > (time ?? TimeProvider.System).GetUtcNow().ToUnixTimeSeconds();

    bool IsNoAdsPremium()
    {
        if (blackboard.Get(PremiumKey, false)) return true;
        if (stored.GetInt(PremiumKey) != 1) return false;
        blackboard.SetPersistent(PremiumKey, true);
        return true;
    }

    void Keep(bool isPremium)
    {
        // Left in place, an older SDK's setting would switch premium on again at the next question.
        if (!isPremium) stored.DeleteKey(PremiumKey);
        blackboard.SetPersistent(PremiumKey, isPremium);
        blackboard.Set(SessionKey, isPremium);
    }
}
