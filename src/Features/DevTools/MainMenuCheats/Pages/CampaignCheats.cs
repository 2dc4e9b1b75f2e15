/*
 * Offers the campaign cheats: chapters won, player level, prepared saves and the switch for cheat
 * buttons elsewhere. Each call of GetCheats reads the current values anew.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.UI.MainMenuCheats;

public sealed class CampaignCheats(ICheatsService cheats, IMainChapterService chapters, IPlayerLevelService levels,
    IBlueStarsService blueStars) : ICheatPage
{
    public string Title => "Campaign";

    public IEnumerable<Cheat> GetCheats()
    {
        yield return CheatNumber.Chapter("Chapters won", chapters.GetTopCompletedChapter(), SetChaptersWon);
        // Levels are stored from 0 and shown from 1.
        yield return CheatNumber.Whole("Player level", levels.GetPlayerLevel() + 1, SetPlayerLevel, least: 1);

        // Copied to a list so that the index of the chosen name leads back to its chapter.
        var prepared = cheats.GetGotoChapters().ToList();
        var names = prepared.ConvertAll(chapter => $"Chapter {chapter}");
        yield return new CheatChoice("Load a prepared save", names, index => cheats.GotoChapter(prepared[index]));
        yield return new CheatSwitch("Cheat buttons on other screens", cheats.CheatButtonsEnabled, cheats.SetCheatButtonsEnabled);
    }

    void SetChaptersWon(int chapter)
    {
        chapters.SetTopCompletedChapter(chapter);
        chapters.SetSelectedChapterLevel(chapter);
    }

    /// <summary>
    /// Sets the stars that the level needs, not the level itself: a shown 5 asks for the stars of
    /// level 4. Higher input stops at the top level.
    /// </summary>
    void SetPlayerLevel(int shown) => blueStars.SetAmount(levels.GetRequiredStarsAtLevel(Math.Min(shown - 1, levels.GetMaxLevel())));
}
