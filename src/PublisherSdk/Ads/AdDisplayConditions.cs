namespace Zarnok.Ads;

/// <summary>Paces the advertisements that come unasked. The start of the program counts as one.</summary>
public sealed class AdDisplayConditions(PemberkitSettings settings, GameClock clock)
{
    double _lastAdTime = clock.RealTime;
    int _gamesSinceInterstitial;

    public bool AreInterstitialConditionsMet() =>
        clock.RealTime - _lastAdTime >= settings.LeastSecondsBetweenAds && _gamesSinceInterstitial >= settings.LeastGamesBetweenAds;

    public void IncrementGamesPlayed() => _gamesSinceInterstitial++;

    public void OnInterstitialDisplayed() => (_lastAdTime, _gamesSinceInterstitial) = (clock.RealTime, 0);

    public void OnRewardedVideoDisplayed() => _lastAdTime = clock.RealTime;
}
