/*
 * Shows the player's guild hall, its tabs and popups, then the ranking and another guild's hall.
 * Found creates both guilds and gives quests and achievements some progress before the first
 * press. Screens that are awkward to reach by pressing are opened through the guild panel handler
 * with Open.
 */
using BackendHttp;
using Brimvale.Common.Currencies;
using Brimvale.Common.Guild;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Players;
using Brimvale.Engine.Injection;

namespace Brimvale.Screens.Tests.Tours;

/// <summary>The hall of one's own guild and all that opens from it, then the hall of another.</summary>
public sealed class GuildHallTour : Tour
{
    public override Stop[] Stops =>
    [
        new("hall", "guildsTab hall", Found, Seconds: 2),
        new("achievement", "guild.award.enemies.short"),
        new("perks", "close info"),
        new("quests", "close questsTab", Seconds: 2),
        new("members", "membersTab", Seconds: 2),
        new("member", "R0"),
        new("shop", "shopTab"),
        new("card", "", game => Open(game, screens => screens.OpenManagedGuildInfoPopup(Own(game))), Seconds: 2),
        new("applications", "applications"),
        new("leave", "Escape leave"),
        new("ranking", "cancel close back ranking", Seconds: 2),
        new("other-hall", "R111", Seconds: 2),
        new("jar", "back close effort", Seconds: 2),
        new("jar-info", "info"),
        new("turned", "turn", Seconds: 2),
        new("level-up", "", game => Open(game, screens => screens.OpenGuildLevelUpPanel(new(2, 3, null))), Seconds: 3),
        new("joined", "", game => Open(game, screens => screens.OpenGuildJoinedConfirmPopup())),
    ];

    protected override int ChaptersWon => 20;

    protected override void Bind(Container services) => GuildTown.Bind(services);

    /// <summary>
    /// Prepares a named player in a guild of their own, next to a second, open guild with members.
    /// The onboarding is marked as seen so that the guilds tab can lead to the hall.
    /// </summary>
    public static void Found(TestGame game)
    {
        game.WithLevelOf(FeatureEnum.Guild).Get<IDiamondsService>().SetAmount(60);
        game.Get<IPlayerInfoService>().SetPlayerName("R0");
        game.Get<IGuildService>().SetOnboardingSeen(true);
        game.Get<GuildTown>().Motto = "R0";
        game.Get<GuildTown>().Found("R111", "crimson/lion", GuildJoiningPolicy.OPEN, "R2", "R3");
        // The 60 diamonds and the player name are set earlier, before the guild is asked for.
        game.Get<IGuildPanelHandler>().AskGuildCreation("R4 R4", "", "blue", "dragon", GuildJoiningPolicy.JOIN_REQUEST_ONLY, 0, null, null);
        var (quests, awards) = (game.Get<IGuildQuestService>(), game.Get<IGuildAchievementService>());
        // Quests and achievement configs come in while the game runs, so progress can be set only
        // after both have arrived.
        game.RunUntil(() => quests.GetQuests().Count > 0 && awards.GetServerConfigs() != null);
        // Completes up to three quests by setting progress to their targets. The list is copied
        // first, so a change to the quests cannot break the loop.
        foreach (var quest in quests.GetQuests().Take(3).ToList()) quests.DebugSetProgress(quest.QuestId, quest.Target);
        // Leaves out "enemies", whose details the "achievement" stop opens, and brings two others
        // exactly to their first tier.
        foreach (var (id, award) in awards.GetServerConfigs()!.Where(award => award.Key != "enemies").Take(2).ToList())
            awards.DebugSetProgress(id, award.Tiers[0].Threshold);
        game.World.Run(1);
    }

    /// <summary>
    /// Needs a guild that already exists, so Found has to come first.
    /// </summary>
    static IPlayerGuildHandler Own(TestGame game) => game.Get<IGuildService>().GetPlayerGuildHandler()!;

    /// <summary>
    /// Makes this game's world current before calling into its handler. The task is not awaited,
    /// because a popup's task may stay pending; the assertion covers failures known when the call
    /// returns.
    /// </summary>
    static void Open(TestGame game, Func<IGuildPanelHandler, Task> open)
    {
        game.World.MakeCurrent();
        Assert.False(open(game.Get<IGuildPanelHandler>()).IsFaulted);
    }
}
