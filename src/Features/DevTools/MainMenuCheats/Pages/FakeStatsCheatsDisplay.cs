/*
 * Lets a developer fight the next battles with invented hero stats, hero power or chapter, all
 * held by the chapter stats cheats service. While the stats or chapter override is off, GetCheats
 * copies the real values into that service, so the page shows them and editing starts from there.
 * Typing a stat or a chapter switches its override on.
 */
using System.Numerics;
using Brimvale.Common.Campaign;
using Brimvale.Common.DifficultySettings;
using Brimvale.Common.Economy;
using Brimvale.Common.GameConfigs.Configs;

namespace Brimvale.UI.MainMenuCheats;

/// <summary>Edits the made-up stats and the made-up chapter of the next battles.</summary>
public sealed class FakeStatsCheatsDisplay(IChapterStatsCheatsService cheats, IMainChapterService chapters, IEconomyService economy,
    IDifficultySettingsService difficulty, GameConfig config) : ICheatPage
{
    public string Title => "Stats";

    public IEnumerable<Cheat> GetCheats()
    {
        // Has to run before the rows are built, as they take their values from the same service.
        if (!cheats.OverrideStats) ShowTheHerosOwnStats();
        // The service counts chapters from 0, the player from 1: selected chapter 7 is index 6.
        if (!cheats.OverrideChapterPower) cheats.ChapterIndex = chapters.GetSelectedChapterLevel() - 1;
        // Power is a factor but is shown as a whole percentage: 1.5 appears as 150, and typing 150
        // stores 1.5 again. The clamp keeps a factor too large for a double from breaking the
        // rounding.
        var percent = (BigInteger)Math.Round(BigFloat.ClampToDouble(cheats.HeroPower * 100));
        return
        [
            new CheatSwitch("Made-up chapter", cheats.OverrideChapterPower, isOn => cheats.OverrideChapterPower = isOn),
            CheatNumber.Chapter("Chapter", cheats.ChapterIndex + 1, chapter => PlayChapter(chapter - 1)),
            new CheatNumber("Its power", PowerFromChapter(cheats.ChapterIndex), power => PlayChapter(ChapterFromPower(power))),
            new CheatSwitch("Made-up hero power", cheats.OverridePower, BUTTON_HeroToggle),
            new CheatNumber("Hero power, %", percent, typed => cheats.HeroPower = (BigFloat)typed / 100),
            new CheatSwitch("Made-up hero stats", cheats.OverrideStats, BUTTON_StatToggle),
            Stat("Attack", cheats.Atk, value => cheats.Atk = value),
            Stat("Health", cheats.HP, value => cheats.HP = value),
            Stat("Defence", cheats.Def, value => cheats.Def = value),
        ];
    }

    public BigInteger PowerFromChapter(int chapter) => economy.GetRequiredPower(chapter);

    /// <summary>The index of the first chapter that asks for at least so much.</summary>
    public int ChapterFromPower(BigInteger power) => difficulty.GetChapterFromPower(power);

    /// <summary>
    /// Made-up power and made-up stats exclude each other. Switching one on switches the other off;
    /// switching one off leaves the other as it was.
    /// </summary>
    void BUTTON_HeroToggle(bool isOn) => (cheats.OverridePower, cheats.OverrideStats) = (isOn, cheats.OverrideStats && !isOn);
    void BUTTON_StatToggle(bool isOn) => (cheats.OverrideStats, cheats.OverridePower) = (isOn, cheats.OverridePower && !isOn);

    // Typing a value switches its override on, or the page would show the real one again at once.
    void PlayChapter(int index) => (cheats.ChapterIndex, cheats.OverrideChapterPower) = (index, true);

    /// <summary>
    /// Builds a row that stores the typed value and then switches to made-up stats, which also ends
    /// made-up hero power.
    /// </summary>
    CheatNumber Stat(string label, BigInteger value, Action<BigInteger> set) => new(label, value, typed =>
    {
        set(typed);
        BUTTON_StatToggle(true);
    });

    void ShowTheHerosOwnStats()
    {
        // Without an equipped hero the numbers from before stay in place.
        if (chapters.GetEquippedHeroDefinition()?.GetBaseStats(config.NewDecksConfig.IsEnabled) is not { } stats) return;
        (cheats.Atk, cheats.HP) = ((BigInteger)stats.Attack, (BigInteger)stats.Health);
        // A hero that has no defence entry gets 0 rather than the defence of the hero shown
        // before.
        cheats.Def = (BigInteger)(stats.Stats.Find(stat => stat.Attribute == SA.Defense)?.Value ?? 0);
    }
}
