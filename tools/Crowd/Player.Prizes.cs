using BackendHttp;

namespace Brimvale.Crowd;

// What is paid once, however often and from however many devices it is asked for.
sealed partial class Player
{
    const string WelcomeGift = "standing-welcome";

    /// <summary>How often each prize was paid, as far as the player was told.</summary>
    public Dictionary<string, int> Prizes { get; } = [];

    /// <summary>Some answers were lost, so a prize may have been paid without the player's hearing of it.</summary>
    public bool HasLostClaims { get; private set; }

    /// <summary>Does what the guild still needs to reach its prizes.</summary>
    public async Task EarnPrizes()
    {
        if (GuildId == "") return;
        await AddToQuest(PassQuest, 300);
        await AddToAchievement(300);
        await Claim("turn of the jar", client => client.GuildEffortContributeAsync(new() { GuildId = GuildId }), answer => answer.Success);
    }

    public async Task ClaimPrizes()
    {
        await ClaimGift();
        if (HighScoreRound != "")
        {
            await Claim("high score", client => client.TolvatHighscoreEndAsync(new() { EventId = HighScoreRound }),
                answer => answer.Success);
        }
        if (_isInWaves) await Claim("infinite waves", client => client.TolvatInfiniteWavesEndAsync(new()), answer => answer.Success);
        if (GuildId == "") return;
        await Claim("guild quest", client => client.TolvatGuildQuestsClaimQuestAsync(
            new() { GuildId = GuildId, InstanceId = Week, QuestId = PassQuest }), answer => answer.Success);
        await Claim("guild achievement", client => client.TolvatGuildAchievementsClaimTierAsync(
            new() { GuildId = GuildId, ContainerId = Awards, AchievementId = Enemies, TierIndex = 0 }), answer => answer.Success);
        if ((await Insist("jar", client => client.GuildEffortSyncAsync(new() { GuildId = GuildId }))).Data?.Stage is { } jar
            && jar.State == GuildEffortStageDataState.CLAIMABLE)
        {
            await Claim("jar", client => client.GuildEffortClaimAsync(new() { GuildId = GuildId, StageId = jar.PlayerStageId }),
                answer => answer.Success);
        }
    }

    /// <summary>Asks twice at once.</summary>
    async Task Claim<T>(string prize, Func<BackendHttpClient, Task<T>> claim, Func<T, bool> isPaid) where T : class
    {
        var answers = await Task.WhenAll(Insist("claim", claim), Insist("claim", claim));
        Prizes[prize] = answers.Count(isPaid);
    }

    // Whoever asks from the same device is told again that the gift is theirs, so this takes a second one.
    async Task ClaimGift()
    {
        using var other = new Player(number, server, key, meter);
        await other.OpenSession();
        var answers = await Task.WhenAll(new[] { this, other }.Select(device =>
            device.Insist("claim", client => client.ClaimGiftsAsync(new() { GiftIds = [WelcomeGift] }))));
        Prizes["gift"] = answers.Count(answer => answer.ClaimedGifts![WelcomeGift]);
    }

    /// <summary>Asks until there is an answer.</summary>
    async Task<T> Insist<T>(string kind, Func<BackendHttpClient, Task<T>> call) where T : class
    {
        for (var tries = 0; tries < MostTries; tries++)
        {
            if (await Ask(kind, call) is { } answer) return answer;
            HasLostClaims = true;
            await Task.Delay(1000);
        }
        throw new TimeoutException($"{Name} got no answer to '{kind}'.");
    }
}
