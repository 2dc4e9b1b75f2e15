/*
 * Walks a guild's raid on a boss from its announcement to its end, against the server that
 * `GuildTown` plays. `BeginRaid` founds the guild and lets other players fight, `BeatALevel` adds
 * the player's own damage, and `EndRaid` closes the event. What happens in the town reaches the
 * game only when it is fetched, and `Ask` turns those calls with callbacks into steps that finish
 * before the next one.
 */
using BackendHttp;
using Brimvale.Common.Cheats;
using Brimvale.Common.Guild;
using Brimvale.Common.PanelService;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Players;
using Brimvale.Engine.Injection;

namespace Brimvale.Screens.Tests.Tours;

/// <summary>A raid from the first word of it until nobody threatens the Vale any more.</summary>
public sealed class RaidTour : Tour
{
    public override Stop[] Stops =>
    [
        new("word", Before: BeginRaid),
        new("lesson-1", "open", Seconds: 2),
        new("lesson-2", "next"),
        new("lesson-3", "next"),
        new("lesson-4", "next"),
        new("lair", "next"),
        new("skills", "skills"),
        new("heroes", "close fight", Seconds: 2),
        new("rules", "about"),
        new("guilds", "Escape Escape guilds"),
        new("haul", "rewards"),
        new("shop", "shop"),
        new("level-up", "raid", BeatALevel, Seconds: 0.5f),
        new("next-level", Seconds: 2),
        new("over", Before: game => game.MoveClock(6)),
        new("share", "claim", Seconds: 4),
        new("coming", "Escape Escape", Seconds: 2),
        new("nobody", Before: EndRaid),
    ];

    protected override int ChaptersWon => 20;

    /// <summary>
    /// Must run before the game starts: `BeginRaid` takes the `GuildTown` from this container.
    /// </summary>
    protected override void Bind(Container services) => GuildTown.Bind(services);

    /// <summary>
    /// The order matters: the guild must exist before others can join it, and their fights must be
    /// reported before the data is fetched and the panel opened.
    /// </summary>
    static void BeginRaid(TestGame game)
    {
        game.WithLevelOf(FeatureEnum.Guild).Get<IPlayerInfoService>().SetPlayerName("R0");
        Ask(game, (done, failed) =>
            game.Get<IGuildService>().CreateGuild("R0 R0", "R0", "teal", "owl", GuildJoiningPolicy.OPEN, 0, done, failed));
        game.MoveClock(1);
        var town = game.Get<GuildTown>();
        // R1 and R2 fight for the player's guild, 1200 + 700 = 1900 damage, and R3 for a rival
        // with 900, so the two guilds stand apart in the rankings.
        LetFight(town, "R1", game.Get<IGuildService>().GetUserGuildInfo().GetID(), 1200);
        LetFight(town, "R2", game.Get<IGuildService>().GetUserGuildInfo().GetID(), 700);
        LetFight(town, "R3", town.Found("R4 R4", "crimson/lion", GuildJoiningPolicy.OPEN, "R5"), 900);
        // The others joined through the town, behind the game's back, so guild and raid are both
        // fetched anew.
        Ask(game, (done, failed) => game.Get<IGuildService>().FetchGuildData(done, failed, displayError: true));
        Fetch(game);
        game.Get<IPanelService>().Open<IUIGuildBossOnboardingPanel>(
            new UIGuildBossRaidOnboardingData(game.Get<IGuildService>().GetPlayerGuildHandler()!));
    }

    /// <summary>
    /// Joins first, so that the damage counts for that guild. Both guilds are founded as OPEN, and
    /// the fight is reported straight after the request to join.
    /// </summary>
    static void LetFight(GuildTown town, string name, string guild, int damage)
    {
        var player = town.SignIn(name);
        GuildTown.Ask(() => player.GuildSendJoinRequestAsync(new() { GuildId = guild }));
        GuildTown.Ask(() => player.BossRaidFightCompletedAsync(new() { BossIndex = 1, Damage = damage, HeroId = "Barbarian" }));
    }

    /// <summary>
    /// Reports a fight without playing it. It runs before "raid" is pressed, so the level falls
    /// while the shop is still shown.
    /// </summary>
    static void BeatALevel(TestGame game) =>
        Ask(game, (done, failed) => game.Get<IGuildBossRaidService>().CompleteFight(1, 10000, "Yasuhiro", done, failed));

    /// <summary>
    /// Lets the world run for a second after the raid is ended, then fetches, so that the game
    /// learns of it.
    /// </summary>
    static void EndRaid(TestGame game)
    {
        game.MoveClock(1);
        game.Get<IGuildBossRaidCheatsService>().DebugEndBossRaid();
        game.World.Run(1);
        Fetch(game);
    }

    static void Fetch(TestGame game) =>
        Ask(game, (done, failed) => game.Get<IGuildBossRaidService>().Fetch(done, failed, displayErrors: true));

    /// <summary>
    /// Waits for a call that answers by one of two callbacks. `isDone` is null until then, true on
    /// success and false on failure, so a refusal ends the wait too and fails the assertion. The
    /// world is made current before the call because the call starts outside its loop.
    /// </summary>
    static void Ask(TestGame game, Action<Action, Action> call)
    {
        bool? isDone = null;
        game.World.MakeCurrent();
        call(() => isDone = true, () => isDone = false);
        game.RunUntil(() => isDone != null);
        Assert.True(isDone);
    }
}
