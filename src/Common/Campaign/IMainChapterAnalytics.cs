namespace Brimvale.Common.Campaign;

/// <summary>Reports the waves and movies of chapter battles, each as one game that starts and finishes.</summary>
public interface IMainChapterAnalytics
{
    /// <summary>Marks the next wave as that of a resumed battle; it is reported all the same.</summary>
    void IgnoreNextStartLevel();

    void LogGameStarted(bool isTryMode);
    void LogWaveStart(bool isTryMode);
    void LogWaveWin(bool isTryMode);
    void LogWaveLose();

    void LogMovieStart(string movieName);
    void LogMovieSuccess(string movieName);
    void LogMovieFail(string movieName);
    void LogNarrationStart(string? placement);
    void LogNarrationEnd(string? placement, string reason, int nbTexts);

    void RegisterMainChapterService(IMainChapterService mainChapterService);
    void RegisterMainChapterBattleService(IMainChaptersBattleService battleService);

    /// <summary>While there is one, the waves are those of a hero's trial, and the campaign's own battle is left alone.</summary>
    void SetDemoBattle(IMainChaptersBattleService? demoBattle);

    void ClearChapterDuration();
    void SetWaveStartTime();

    /// <summary>Takes so many real seconds off the running wave's duration.</summary>
    void AddPauseTime(float pauseDuration);

    void SetBallBalanceBeforePurchase(int balance);
    void SetBallBalanceAfterPurchase(int balance);
    void SetCurrentWaveHeroHpStartPercent(int heroHpStartPercent);
    void SetCurrentWaveHeroFinalStats(int heroHpEndPercent, int heroDamageTakenPercent);
}
