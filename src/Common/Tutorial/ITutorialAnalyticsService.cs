namespace Brimvale.Common.Tutorial;

/// <summary>Reports the steps of a new player's way. To a name that ends in a blank the caller adds a number.</summary>
public interface ITutorialAnalyticsService
{
    // Steps are reported only below these.
    const int MAX_FTUE_CHAPTER = 15;
    const int MAX_FTUE_LEVEL = 20;
    const int MAX_PACK_AMOUNT = 40;

    const string CHAPTER_START = "Chapter Start ";
    const string CHAPTER_WON = "Chapter Won ";
    const string CHAPTER_LOST = "Chapter Lost ";
    const string CARD_CLAIM = "Card Claim ";
    const string CARD_PACK = "Card Pack ";
    const string CARD_UPGRADE_TUTO_TAB = "CardUpgradeTuto Tab";
    const string CARD_UPGRADE_TUTO_CARD = "CardUpgradeTuto Card";
    const string CARD_UPGRADE_TUTO_UPGRADE = "CardUpgradeTuto Upgrade";
    const string SEASON_PASS = "Season Pass ";
    const string LEVEL_UP = "Level Up ";
    const string HERO_TUTO_TAB = "HeroTuto Tab";
    const string HERO_TUTO_UPGRADE = "HeroTuto Upgrade";
    const string JOKER_TUTO_TAB = "JokerTuto TAB";
    const string JOKER_TUTO_CARD = "JokerTuto Card";
    const string JOKER_TUTO_UPGRADE = "JokerTuto Upgrade";

    void TrackTutorialStep(string stepName);

    /// <param name="chapter">Counted from 1; only the first chapters are reported.</param>
    void TrackChapterStep(string prefix, int chapter)
    {
        if (chapter <= MAX_FTUE_CHAPTER) TrackTutorialStep(prefix + chapter);
    }
}
