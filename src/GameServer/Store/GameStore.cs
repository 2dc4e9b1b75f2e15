namespace Brimvale.GameServer;

static class GameStore
{
    /// <summary>Opens the store that the settings name, and brings its tables up to date.</summary>
    public static IGameStore Open(GameServerSettings settings) => settings.Database is { Length: > 0 } database
        ? PostgresStore.Open(database)
        : SqliteStore.Open(settings.DataFolder, settings.Log);
}
