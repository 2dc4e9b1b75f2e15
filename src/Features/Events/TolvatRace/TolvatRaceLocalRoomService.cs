using Brimvale.Common.Accounts;
using Brimvale.Common.Time;

namespace Brimvale.Features.Events.TolvatRace;

/// <summary>The player and 49 bots, on this device. The bots have no clock: they catch up whenever they are asked.</summary>
public sealed class TolvatRaceLocalRoomService(TolvatRaceLocalRoomRepository repository, TolvatRaceBotsConfig bots, IDateTimeService clock,
    IAccountService account, IRandom random)
{
    const int Bots = 49, LargestOffset = 250, MostBallsAnHour = 10_000, MostHours = 48;
    const float PaceUntilOpened = 0.4f;

    public IReadOnlyList<TolvatRacePlayerData> Players => Data.Players;
    public IReadOnlyCollection<DateTime> LeftRaceEnds => Data.LeftRooms.ConvertAll(room => room.EventEndDatetime);

    TolvatRaceLocalRoomData Data => repository.Data;
    TolvatRacePlayerData? Own => Data.Players.Find(player => IsLocalPlayerId(player.PlayerId));

    /// <summary>A follower aims above the player in the first half of the race, and below in the second.</summary>
    public static float ChaseFactor(float progress) =>
        progress < 0.5f ? 1.07f + 0.13f * Maths.Clamp01(2 * progress) : 0.75f + 0.15f * Maths.Clamp01(2 * progress - 1);

    public bool IsFor(DateTime raceEnd) => Data.EventEndDatetime == raceEnd && Own != null;
    public bool IsPaid(DateTime raceEnd) => Data.LastPaidEnd == raceEnd;
    public bool IsLocalPlayerId(string id) => id == account.GetUserId() || id == Data.playerID;
    public int GetExpectedAverageFinalBallsPerPlayer() => bots.AverageBallsPerPlayer;
    public IReadOnlyDictionary<string, long> GetCachedPlayersScores() => Data.CachedPlayerScores;

    /// <summary>The race's own room, if the player has been in it before, or else a new one.</summary>
    public void Enter(DateTime raceEnd)
    {
        if (Data.EventEndDatetime != default) Leave(isKept: Own is { BallsCollected: > 0 });
        if (Data.LeftRooms.TakeBack(room => room.EventEndDatetime == raceEnd) is not { } left)
        {
            RequestNewRoom(raceEnd);
            return;
        }

        Data.SetRoom(left);
        repository.Save();
    }

    /// <param name="isKept">The player may come back to it.</param>
    public void Leave(bool isKept)
    {
        if (isKept) Data.LeftRooms.Leave(Data.GetRoom());
        (Data.Players, Data.EventEndDatetime) = ([], default);
        repository.Save();
    }

    void RequestNewRoom(DateTime raceEnd)
    {
        (Data.playerID, Data.EventEndDatetime, Data.RandomSeed) = (account.GetUserId(), raceEnd, random.Range(1, int.MaxValue));
        var dice = new SeededRandom(~Data.RandomSeed);
        var ids = Enumerable.Range(0, Bots).Select(_ => new Guid([.. Enumerable.Range(0, 16).Select(_ => (byte)dice.Range(0, 256))]));
        Data.Players = [.. ids.Select(id => $"{id}").Prepend(Data.playerID).Select(id => new TolvatRacePlayerData { PlayerId = id })];
        Data.CachedPlayerScores = [];
        repository.Save();
    }

    /// <summary>The race pays no second time, on whatever device.</summary>
    public void CloseRoom()
    {
        (Data.LastPaidEnd, Data.EventEndDatetime) = (Data.EventEndDatetime, default);
        repository.Save();
    }

    public void MarkOpened()
    {
        if (Data.HasOpenedOnce) return;
        Data.HasOpenedOnce = true;
        repository.Save();
    }

    public void AddPlayerBalls(long balls)
    {
        if (Own is not { } own) return;
        Data.playerID = own.PlayerId = account.GetUserId();
        own.BallsCollected = int.CreateSaturating(own.BallsCollected + balls);
        repository.Save();
    }

    public void CachePlayersScores()
    {
        Data.CachedPlayerScores = Data.Players.ToDictionary(player => player.PlayerId, player => (long)player.BallsCollected);
        repository.Save();
    }

    /// <summary>Once, whether this device saw the race end or only hears of it from another one's save.</summary>
    public void RunToTheEnd()
    {
        if (Data.LastBotsUpdateTime <= Data.EventEndDatetime) RefreshRoomData(1);
    }

    /// <param name="eventProgress">From 0 at the race's start to 1 at its end.</param>
    public void RefreshRoomData(float eventProgress)
    {
        if (Own is not { } own) return;
        var hours = Math.Clamp((clock.ServerNow - Data.LastBotsUpdateTime).TotalHours, 0, MostHours);
        var longestStep = (int)Math.Ceiling(hours * MostBallsAnHour);
        var offsets = new SeededRandom(Data.RandomSeed);
        foreach (var (index, bot) in Data.Players.Where(player => player != own).Index())
        {
            var aim = Aim(index, NextOffset(offsets), eventProgress, own.BallsCollected);
            bot.BallsCollected = Math.Clamp(aim, bot.BallsCollected, bot.BallsCollected + longestStep);
        }

        Data.LastBotsUpdateTime = clock.ServerNow;
        repository.Save();
    }

    // Nobody ends on a round number.
    static int NextOffset(SeededRandom dice) =>
        dice.Range(-LargestOffset, LargestOffset) is var offset && offset % 100 == 0 ? offset - 2 : offset;

    int Aim(int bot, int offset, float progress, int playersBalls)
    {
        if (bot >= bots.PercentsForChasingBots.Count || !bots.PlayerIsInChasingZone(playersBalls))
        {
            var balls = bots.SampleInterpolationCurve(bot, progress) * Math.Max(bots.GetTargetBallsCollected(bot) + offset, 0);
            return (int)MathF.Ceiling((Data.HasOpenedOnce ? 1 : PaceUntilOpened) * balls);
        }

        var (factor, first) = (bots.PercentsForChasingBots[bot] * ChaseFactor(progress), bots.GetTargetBallsCollected(0));
        return (int)MathF.Ceiling(MathF.Min(factor * playersBalls, factor * (offset + bots.ChasingMaxBalls - first) + first));
    }
}
