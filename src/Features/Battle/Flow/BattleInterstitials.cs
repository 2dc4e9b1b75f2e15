/*
 * Decides at three moments of a battle whether to show an interstitial, going by the config's
 * switches, the chapter and wave reached, and two counters of advertisements watched. The ads
 * service's event feeds the counters from construction until Dispose. TriggerBeforeResultAd must
 * run before TriggerAfterResultAd, since it restarts the count of videos that the latter reads.
 */
using System.Collections;
using Brimvale.Common.Ads;
using Brimvale.Common.Campaign;
using Brimvale.Common.GameConfigs.Configs;

namespace Brimvale.Features.Battle.Flow;

/// <summary>When a battle asks for a full-screen advertisement: at the choice of cards, and around its result.</summary>
public sealed class BattleInterstitials : IDisposable
{
    readonly IAdsService _ads;
    readonly IMainChaptersBattleService _battle;
    readonly IMainChapterService _chapters;
    readonly GameConfig _config;
    int _fsWatched;
    int _rvWatched;

    public BattleInterstitials(IAdsService ads, IMainChaptersBattleService battle, IMainChapterService chapters, GameConfig config)
    {
        (_ads, _battle, _chapters, _config) = (ads, battle, chapters, config);
        ads.OnAdWatched += OnAdWatched;
    }

    int MinimumChapter => _config.AdsConditionConfig.InterstitialDisplayMinimumChapterRevamp;

    EndGameFSConfig EndGame => _config.EndGameFSConfig;

    public void Dispose() => _ads.OnAdWatched -= OnAdWatched;

    public void TriggerCardChoiceAd()
    {
        var (chapter, wave) = (_chapters.GetTopCompletedChapter() + 1, _battle.GetWaveIndex() + 1);
        // At the minimum chapter the wave must exceed its limit, in later ones reaching theirs is
        // enough: with both limits at 5, wave 5 is due only in the later chapters.
        var isDue = chapter == MinimumChapter
            ? wave > _config.AdsConditionConfig.InterstitialDisplayMinimumWave
            : chapter > MinimumChapter && wave >= _config.AdsConditionConfigParallel.InterstitialDisplayMinimumWaveAfterMinimumChapter;
        if (isDue) _ads.ShowInterstitial();
    }

    public void TriggerBeforeResultAd(bool isWin)
    {
        _rvWatched = 0;
        if ((isWin ? EndGame.EnableBeforeWinScreen : EndGame.EnableBeforeLooseScreen) && IsDueAtResult(isWin)) _ads.ShowInterstitial();
    }

    /// <summary>Lasts until it is over, for the way home would cut it short. Who has earned more with a video is spared.</summary>
    public IEnumerator TriggerAfterResultAd(bool isWin)
    {
        var isEnabled = isWin ? EndGame.EnableAfterWinScreen : EndGame.EnableAfterLooseScreen;
        if (_rvWatched > 0 || !isEnabled || !IsDueAtResult(isWin)) yield break;
        var isOver = false;
        // The callback's argument is ignored, so the wait ends whatever the outcome reported.
        _ads.ShowInterstitial(_ => isOver = true);
        while (!isOver) yield return null;
    }

    /// <summary>
    /// The wave index counts from zero: with a minimum of 3, a loss counts from the fourth wave on.
    /// The cap covers this object's whole life, as _fsWatched is not reset.
    /// </summary>
    bool IsDueAtResult(bool isWin) => _battle.GetChapterIndex() + 1 >= MinimumChapter && _fsWatched < EndGame.MaxFSPerGame
        && (isWin || _battle.GetWaveIndex() >= EndGame.MinWaveForLooseScreen);

    void OnAdWatched(bool isRewardedVideo)
    {
        if (isRewardedVideo) _rvWatched++;
        else _fsWatched++;
    }
}
