namespace Zarnok.Ads;

/// <summary>A game that lets interstitials pay in its currencies provides one of these. Brimvale doesn't.</summary>
public abstract class RewardedInterstitialCallbacks : Component
{
    public abstract void AddSoftCurrency(int amount);
    public abstract void AddHardCurrency(int amount);
    public abstract int GetSoftCurrency();
    public abstract int GetHardCurrency();
}

/// <summary>The example to start from: it only logs.</summary>
public sealed class MyRewardedInterstitialCallbacks : RewardedInterstitialCallbacks
{
    const int Balance = 100;

    ZarnokLog _log;

    void Construct(ZarnokLog log) => _log = log;

    public override void AddSoftCurrency(int amount) => Say("AddSoftCurrency", amount);
    public override void AddHardCurrency(int amount) => Say("AddHardCurrency", amount);
    public override int GetSoftCurrency() => Say("GetSoftCurrency", Balance);
    public override int GetHardCurrency() => Say("GetHardCurrency", Balance);

    int Say(string call, int amount)
    {
        _log.LogDebug(Module.ADS, nameof(MyRewardedInterstitialCallbacks), $"{call}: {amount}");
        return amount;
    }
}
