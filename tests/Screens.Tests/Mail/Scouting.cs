/*
 * Stands in for the services that fetch another player's saves and guild, so that the scout panel
 * can be tested. Bind puts the fakes and one shared Backend into the container, and must have run
 * before Open, which picks the saves for the given user, creates that user and opens the panel.
 * The leader's saves mix usable entries with a null hero, an unknown item and impossible slots and
 * levels.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.PanelService;
using Brimvale.Common.Players;
using Brimvale.Engine.Injection;
using Newtonsoft.Json;

namespace Brimvale.Screens.Tests;

/// <summary>Another player, who leads a guild, and whose saves hold some things that no game would write.</summary>
static class Scouting
{
    public const string Leader = "31906102-7745";
    const string GuildId = "7";

    public static void Bind(Container services)
    {
        var backend = new Backend();
        services.BindInstance(backend);
        services.BindInstance(Answering.As<IUserInfoBackendService>(backend.Answer));
        // Any call but GetJoinedRequests is taken for a guild query with its callback as second
        // argument. The callback runs before the call returns, and a method of another shape would
        // fail at the cast.
        services.BindInstance(Answering.As<IGuildExplorerService>((method, arguments) =>
        {
            if (method == nameof(IGuildExplorerService.GetJoinedRequests)) return new List<IGuildSummary>();
            ((Action<ITolvatGuild>)arguments[1]!)(Guild());
            return null;
        }));
    }

    public static void Open(TestGame game, string userId)
    {
        // Has to come before the panel opens, because Answer hands over whatever Documents holds
        // at the moment of the read.
        game.Get<Backend>().Documents = userId == Leader ? Documents(game) : [];
        var guild = userId == Leader ? GuildId : "";
        var user = game.Get<IUserInfoService>().CreateUserInfo(userId, "Mirtillo_5", "miller", "frame-mill", guild, "", "");
        game.Get<IPanelService>().Open<IUIPlayerScoutPanel>(new UIPlayerScoutPanelData(user));
    }

    static Dictionary<string, string> Documents(TestGame game)
    {
        var gear = game.Get<IGearService>();
        // The slot's number doubles as the rarity, so pieces of different slots differ in rarity
        // too. Boots come from SGradeItems instead. The "gone" item must repeat these property
        // names, types and order, or Prepend won't compile.
        var regular = gear.GetRegularDefinitionsForSet(gear.AllSetDefinitions[0]).Where(piece => piece.SlotType != GearSlotType.Boots)
            .Select(piece => new { DescriptionId = piece.GetDefinitionId(), Rarity = (int)piece.SlotType, IsEquipped = true });
        var boots = gear.SGradeGearDefinitions.First(piece => piece.SlotType == GearSlotType.Boots).GetDefinitionId();
        var hero = game.Get<IHeroesService>().GetHeroDefinitions()[1].GetDefinitionId();
        return new()
        {
            ["MainChapterData"] = $$"""{"TopCompletedChapterLevel":22,"EquippedHeroId":"{{hero}}"}""",
            ["PlayerLevelData"] = """{"CurrentLevel":20}""",
            ["HeroesData"] = $$"""{"Heroes":[null,{"DefinitionId":"{{hero}}","Level":6}]}""",
            ["GearData"] = JsonConvert.SerializeObject(new
            {
                GearItems = regular.Prepend(new { DescriptionId = "gone", Rarity = 99, IsEquipped = true }),
                SGradeItems = new[] { new { DefinitionId = boots, EnchantmentLevel = 2, IsEquipped = true } },
                GearSlots = new[] { new { SlotType = 0, Level = 9 }, new { SlotType = 1, Level = -4 }, new { SlotType = 77, Level = 3 } },
            }),
        };
    }

    /// <summary>
    /// Answers go by method name, with a fallback for the rest: whatever is asked of the member's
    /// profile ends at the leader's ID, so the one member is the player being scouted.
    /// </summary>
    static ITolvatGuild Guild()
    {
        var info = Answering.As<IGuildInfo>((call, _) => call switch { "GetName" => "Brimvale", "GetMainIconID" => "fox", _ => "?" });
        var profile = Answering.As<IRankedUserInfo>((_, _) => Answering.As<IUserInfo>((_, _) => Leader));
        var member = Answering.As<IGuildMember>((call, _) => call == "GetRole" ? GuildRoleEnum.Leader : profile);
        var details = Answering.As<IGuildDetails>((_, _) => info);
        return Answering.As<ITolvatGuild>((call, _) => call switch
        {
            "GetID" => GuildId,
            "GetDetails" => details,
            _ => new List<IGuildMember> { member },
        });
    }

    public sealed class Backend
    {
        public Dictionary<string, string> Documents { get; set; } = [];
        public int Reads { get; private set; }

        public object? Answer(string call, object?[] arguments)
        {
            if (call != nameof(IUserInfoBackendService.ReadOtherPlayerStorage)) return null;
            Reads++;
            ((Action<string, Dictionary<string, string>>)arguments[2]!)((string)arguments[1]!, Documents);
            return null;
        }
    }
}
