namespace Brimvale.GameServer;

static class GameStore
{
    /// <summary>Opens the store that the settings name, and brings its tables up to date.</summary>
    /// <param name="isOnlyOne">No server uses it, so a damaged file may be replaced.</param>
    public static IGameStore Open(GameServerSettings settings, bool isOnlyOne)
    {
        if (settings.Database is { Length: > 0 } database) return PostgresStore.Open(database);
        if (isOnlyOne) SqliteStore.Mend(settings.DataFolder, settings.Log);
        return SqliteStore.Open(settings.DataFolder);
    }
}
