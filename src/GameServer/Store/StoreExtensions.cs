using System.Globalization;

namespace Brimvale.GameServer;

static class StoreExtensions
{
    /// <summary>The account of a checked token, which another call may have deleted since.</summary>
    public static StoredAccount Account(this IStoreTransaction store, string userId) =>
        store.FindAccount(userId) ?? throw Refusal.Unauthenticated("The account no longer exists.");

    /// <summary>Nobody changes or deletes the account before the transaction ends.</summary>
    public static StoredAccount ClaimAccount(this IStoreTransaction store, string userId)
    {
        var account = store.Account(userId);
        store.PutAccount(account);
        return account;
    }

    public static StoredAccount ChangeAccount(this IGameStore store, string userId, Action<StoredAccount> change) => store.Transact(data =>
    {
        var account = data.Account(userId);
        change(account);
        data.PutAccount(account);
        return account;
    });

    /// <summary>Counts from 1, for as long as the store lives.</summary>
    public static int NextNumber(this IStoreTransaction store, string counter)
    {
        var next = int.Parse(store.FindSetting(counter) ?? "0", CultureInfo.InvariantCulture) + 1;
        store.PutSetting(counter, next.ToString(CultureInfo.InvariantCulture));
        return next;
    }

    /// <summary>Whether to note that somebody is active. To the half minute, or every call would write.</summary>
    public static bool IsNews(long lastActive, long clock) => Math.Abs(clock - lastActive) >= 30;

    /// <summary>The account of a caller, who is active by calling.</summary>
    public static StoredAccount ActiveAccount(this IStoreTransaction store, string userId, long clock)
    {
        var account = store.Account(userId);
        var isNews = IsNews(account.LastActive, clock);
        account.LastActive = clock;
        if (isNews) store.PutAccount(account);
        return account;
    }

    /// <summary>A row of a board, with the name and face that the player has now.</summary>
    public static PlayerData ShowRanked(this IStoreTransaction store, string userId, long points, int place)
    {
        var profile = store.FindAccount(userId)?.Profile ?? new();
        (profile.UserId, profile.Points, profile.PositionInRanking) = (userId, points, place);
        return profile;
    }

    /// <summary>
    /// Whether that was noted by a clock that was ahead and has been set right since. It must close nothing until that day comes; the
    /// clocks of several servers may differ by seconds.
    /// </summary>
    public static bool IsAheadOf(this long noted, long now) => noted > now + 60;

    public static long Seconds(this TimeProvider time) => time.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>Seconds since 1970 as the date text of the API.</summary>
    public static string AsTimeText(this long seconds) =>
        DateTimeOffset.FromUnixTimeSeconds(seconds).ToString("yyyy-MM-dd'T'HH:mm:ss'Z'", CultureInfo.InvariantCulture);
}
