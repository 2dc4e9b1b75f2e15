using Brimvale.Common.Cheats;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

public sealed class GuildBossRaidCheats(IGuildBossRaidService raid, IGuildBossRaidCheatsService cheats, Lazy<IGameFlowService> flow)
    : ICheatPage
{
    static readonly string[] Bosses = ["Of the raid", "Baron", "Dowager", "Warden"];

    public string Title => "Raid";

    public IEnumerable<Cheat> GetCheats()
    {
        var data = raid.GetBossRaidData();
        var boss = data.CurrentBossData;
        yield return new CheatNote($"{data.State} {data.EventID}, level {boss.Index}, {boss.HealthLeft:P1} left.");
        yield return new CheatChoice("Boss", Bosses, chosen => cheats.SetDebugBossIndex(chosen - 1), cheats.GetDebugBossIndex() + 1);
        yield return CheatNumber.Whole(
            "Level, -1 for the guild's", cheats.GetDebugDifficultyLevel(), cheats.SetDebugDifficultyLevel, least: -1, most: 1000);
        yield return new CheatSwitch("At once, with all cards", cheats.GetFightBossImmediately(), cheats.SetFightBossImmediately);
        yield return new CheatSwitch("A harmless boss", cheats.GetBossZeroDamage(), cheats.SetBossZeroDamage);
        yield return new CheatButton("Fight", () => flow.Value.GoToGuildBossRaidBattleSceneLoader());
        yield return new CheatButton("Give the spare ticket back", cheats.ResetPurchasedTickets);
        yield return new CheatButton("End this raid for everybody", cheats.DebugEndBossRaid);
    }
}
