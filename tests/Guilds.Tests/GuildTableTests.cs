/*
 * Tests the guild's tables and small data types by themselves, without a running game. Levels and
 * perks are parsed from short sheets that contain deliberate disorder, duplicates and bad rows,
 * and then queried. The other tests build backend objects or save data directly and check how
 * members are sorted, emblems split and mail lists merged.
 */
using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.Players;
using Brimvale.Common.Utilities;
using Brimvale.Features.Guilds;

namespace Brimvale.Guilds.Tests;

public sealed class GuildTableTests
{
    [Theory]
    [InlineData(-5, 1)]
    [InlineData(99, 1)]
    [InlineData(100, 2)]
    [InlineData(249, 2)]
    [InlineData(9999, 3)]
    public void ALevelIsReachedWithItsExperience(long xp, int level)
    {
        var levels = new GuildProgressionConfig();
        // Of the two rows for level 2 the later counts, so it takes 100 and not 7. Level 0 and
        // negative experience are left out; with the last row kept, 9999 would reach level 4.
        levels.ParseProgressionCsv(CsvParser.Parse("XP,Level\n250,3\n7,2\n0,1\n100,2\n5,0\n-1,4"));

        Assert.Equal(level, levels.GetLevelForXp(xp));
        // Level 2 lasts from 100 to 250, hence 150. The last level needs nothing more, and a level
        // beyond the table gets the last threshold.
        Assert.Equal((150, 0, 250), (levels.GetRequiredXpForLevel(2), levels.GetRequiredXpForLevel(3), levels.GetXpForLevel(7)));
    }

    [Fact]
    public void ASheetBringsItsPerksInTheOrderOfLevels()
    {
        var perks = new GuildPerksConfig();
        perks.ParsePerksCsv(CsvParser.Parse("Level,Perk,Value\n5,HPBONUS,0.05\n2,AtkBonus,1\n3,Luck,1\n2,DefBonus,2"));

        // The unknown perk is gone, the second perk of level 2 has replaced the first, and names
        // are read whatever their case.
        Assert.Equal([new(2, GuildPerkType.DefBonus, 2), new(5, GuildPerkType.HpBonus, 0.05f)], perks.GetAllPerks());
        // A level without a perk yields one of level 0, not the nearest below.
        Assert.Equal(0, perks.GetPerkForLevel(4).Level);
    }

    [Fact]
    public void MembersStandByRoleLevelAndLastVisit()
    {
        var users = Answering.As<IUserInfoService>((_, _) => Answering.As<IRankedUserInfo>((_, _) => null));
        GuildMember Member(int rank, string role, int level, int seen) => new()
        {
            Rank = rank,
            Role = role,
            Progress = new() { Tolvat = new() { Level = level } },
            Profile = new() { LastActiveUnix = seen },
        };
        var guild = new TolvatGuild(new BackendHttp.Guild
        {
            Members =
            [
                Member(5, "leader", 1, 9), Member(3, "MEMBER", 30, 1), Member(4, "MEMBER", 2, 5), Member(2, "CO-LEADER", 2, 0),
                Member(1, "LEADER", 1, 0),
            ],
        }, users);

        // Rank is used here as the expected place. Level goes before last visit, so 3 precedes 4,
        // and "leader" in small letters doesn't count as a leader.
        Assert.Equal([1, 2, 3, 4, 5], guild.GetMembers().Select(member => member.GetRank()));
    }

    [Theory]
    [InlineData("teal/owl", "teal", "owl")]
    [InlineData("owl", "", "")]
    [InlineData("teal/owl/", "", "")]
    [InlineData(null, "", "")]
    public void AnEmblemIsAFieldAndAnIcon(string? logo, string field, string icon)
    {
        // Only a logo of exactly two parts is split; otherwise both IDs are empty, not null.
        var info = new TolvatGuildInfo(new() { Logo = logo });

        Assert.Equal((field, icon), (info.GetBackgroundIconID(), info.GetMainIconID()));
    }

    [Fact]
    public void TheNewestWeeksAreRemembered()
    {
        var data = new GuildQuestMailData { ProcessedInstanceIds = [.. Enumerable.Range(0, 200).Select(id => $"{id}")] };
        data.MergeWith(new GuildQuestMailData { ProcessedInstanceIds = ["7", "a", "b", "b"], EndedInstanceIds = ["7"] });

        // The known "7" and the second "b" add nothing, so 202 IDs remain. The limit of 200 drops
        // the oldest, "0" and "1".
        Assert.Equal(("2", "b", 200), (data.ProcessedInstanceIds[0], data.ProcessedInstanceIds[^1], data.ProcessedInstanceIds.Count));
        Assert.Equal(["7"], data.EndedInstanceIds);
    }
}
