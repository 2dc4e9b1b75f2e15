/*
 * Sends the same typed names through the cleaning function, a player's profile and a new guild,
 * and checks that they agree on the cleaned text and the fault. Masking of messages is tested
 * directly on BadWordList, without the server.
 */
using BackendHttp;

namespace Brimvale.GameServer.Tests;

/// <summary>One function judges what players and guilds are called.</summary>
public sealed class NameTests : IAsyncDisposable
{
    readonly GuildServer _server = new();

    public ValueTask DisposeAsync() => _server.DisposeAsync();

    [Theory]
    [InlineData(" Wren\n", "Wren", NameFault.None)]
    [InlineData("안녕 ★ 木漏れ日", "안녕 ★ 木漏れ日", NameFault.None)]
    [InlineData("Zoe\u0301 \U0001F98A", "Zo\u00E9 \U0001F98A", NameFault.None)]
    [InlineData("\u200B\u200B\u200B", "", NameFault.TooShort)]
    [InlineData("\u3164\u115F\uFFA0\u2800", "", NameFault.TooShort)]
    [InlineData("\u202Enerw\u2066\u00AD\u200D", "nerw", NameFault.None)]
    [InlineData("\U000E0041\uFE0FAnn", "Ann", NameFault.None)]
    [InlineData("\u0301q\u0301\u0302\u0303\u0304ren", "q\u0301\u0302ren", NameFault.None)]
    [InlineData("t\u200Bo\u2060a\u3164d", "toad", NameFault.Rude)]
    [InlineData(" \u0308 \u0308 \u0308", "", NameFault.TooShort)]
    [InlineData("t\u0336oa\u0336d", "t\u0336oa\u0336d", NameFault.Rude)]
    [InlineData("\uFF34\u24DE\uFF41\U0001D41D", "\uFF34\u24DE\uFF41\U0001D41D", NameFault.Rude)]
    [InlineData("pla\u200Byer", "player", NameFault.Unchosen)]
    [InlineData("A name of 17 letters", "A name of 17 letters", NameFault.TooLong)]
    public async Task ANameIsCleanedAndJudged(string typed, string cleaned, NameFault fault)
    {
        Assert.Equal(cleaned, ShownWords.Clean(typed));
        var ann = await _server.SignIn("ann");
        var answer = await ann.UpdatePlayerProfileAsync(new() { DisplayName = typed });
        // A refused name leaves the old one, "ann", in place.
        Assert.Equal((fault, fault == NameFault.None ? cleaned : "ann"), (answer.NameFault, answer.PlayerProfile!.DisplayName));

        // These two faults are checked for players only.
        if (fault is NameFault.Unchosen or NameFault.TooLong) return;
        var founded = await ann.GuildCreateAsync(
            new() { Name = typed, Description = "", Logo = "red/oak", CountryCode = "nl", JoiningSettings = new() });
        Assert.Equal(
            fault switch
            {
                NameFault.None => GuildCreateStatus.SUCCESS,
                NameFault.Rude => GuildCreateStatus.FAILURE_CONTAINS_PROFANITY,
                _ => GuildCreateStatus.FAILURE,
            }, founded.Status);
        Assert.Equal(fault == NameFault.None ? cleaned : null, founded.Guild?.Details?.Info?.Name);
    }

    [Theory]
    [InlineData("Toad, \uFF54\u24DEad!", "****, ****!")]
    [InlineData("\U0001F98A to\u0336ad \uFF1F", "\U0001F98A ***** \uFF1F")]
    [InlineData("\U0001F183\u043E\u0430d", "*****")]
    [InlineData("t\u00F6ad", "t\u00F6ad")]
    public void AMessageGoesOnAroundItsBadWords(string written, string shown) =>
        Assert.Equal(shown, new BadWordList("toad").Mask(written));

    [Fact]
    public async Task WhoHasChosenNoNameHasAProfileToo()
    {
        var ann = await _server.SignIn("ann");
        var answer = await ann.UpdatePlayerProfileAsync(new() { DisplayName = PublicNames.Unchosen, AvatarId = "fox" });
        // The unchosen name must not sink the whole update: the avatar sent with it is still
        // stored.
        Assert.Equal((UpdatePlayerProfileResult.SUCCESS, "fox"), (answer.Result, answer.PlayerProfile!.AvatarId));
    }
}
