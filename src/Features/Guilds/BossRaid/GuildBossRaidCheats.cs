/*
 * Offers testers a page to choose the raid's boss and level, change how the fight goes, start one
 * or end the raid. GetCheats reads the present values each time it is enumerated, and the controls
 * write back through the cheats service. Only the fight button takes another way, through the
 * transition service and a change of scene.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Cheats;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

public sealed class GuildBossRaidCheats(IGuildBossRaidService raid, IGuildBossRaidCheatsService cheats,
    IGuildBossRaidTransitionService transition, IMainChapterService chapters, Lazy<IGameFlowService> flow) : ICheatPage
{
    public string Title => "Raid";

    public IEnumerable<Cheat> GetCheats()
    {
        var data = raid.GetBossRaidData();
        var boss = data.CurrentBossData;
        yield return new CheatNote($"{data.State} {data.EventID}, level {boss.Index}, {boss.HealthLeft:P1} left.");
        // The list has one entry before the bosses, so positions are one higher than indexes:
        // choosing position 2 sets boss 1, and position 0 sets -1, which leaves the raid's own
        // boss.
        yield return new CheatChoice("Boss", ["Of the raid", .. BossesOf(raid.Config)],
            chosen => cheats.SetDebugBossIndex(chosen - 1), cheats.GetDebugBossIndex() + 1);
        yield return CheatNumber.Whole(
            "Level, -1 for the guild's", cheats.GetDebugDifficultyLevel(), cheats.SetDebugDifficultyLevel, least: -1, most: 1000);
        yield return new CheatSwitch("At once, with all cards", cheats.GetFightBossImmediately(), cheats.SetFightBossImmediately);
        yield return new CheatSwitch("A harmless boss", cheats.GetBossZeroDamage(), cheats.SetBossZeroDamage);
        yield return new CheatButton("Fight with the campaign's hero", Fight);
        yield return new CheatButton("Give the spare ticket back", cheats.ResetPurchasedTickets);
        yield return new CheatButton("End this raid for everybody", cheats.DebugEndBossRaid);
    }

    /// <summary>By the id that each has at first. They take turns, so the first comes again after the last.</summary>
    internal static IEnumerable<string> BossesOf(IGuildBossRaidCoreConfig config)
    {
        var first = config.GetBossDefinition(bossIndex: 0, difficultyIndex: 0);
        // Ends only because the config wraps its indexes: with three bosses, index 3 gives the
        // first again. The test for index 0 lets the first one through. A later boss with the same
        // definition as the first would end the list early.
        for (var (index, boss) = (0, first); index == 0 || boss != first; boss = config.GetBossDefinition(++index, difficultyIndex: 0))
            yield return boss.GetDefinitionId();
    }

    void Fight()
    {
        // The hero and the way back are set before the scene changes, so that they are in place
        // when the battle loads.
        transition.SetSelectedHeroID(chapters.GetEquippedHeroId());
        transition.SetShouldOpenOnMainMenu(true);
        flow.Value.GoToGuildBossRaidBattleSceneLoader();
    }
}
