/*
 * Signs the player in under an id kept in the stored settings, and holds up the start of the game
 * for about three seconds at most while that goes on.
 */
using Brimvale.Common.Server;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Storage;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Server;

public sealed class BackendServerService(BackendServer server, IStoredSettings settings, World world, IInstantiator instantiator)
    : IServerService
{
    const string ZarnokIdKey = "ZarnokID";

    /// <summary>After this the game starts without the server; signing in goes on behind it.</summary>
    const float PatienceSeconds = 3;

    public Task StartServer(string? zarnokId)
    {
        // An id handed in replaces the stored one. Without one the stored id is used again, and a
        // new Guid is made only if none is stored yet.
        if (!string.IsNullOrEmpty(zarnokId)) settings.SetString(ZarnokIdKey, zarnokId);
        else if (!settings.HasKey(ZarnokIdKey)) settings.SetString(ZarnokIdKey, Guid.NewGuid().ToString());
        server.StartServer(settings.GetString(ZarnokIdKey), GetSupportedProviders());
        if (server.IsInitFinished) return Task.CompletedTask;
        var deadline = world.Clock.RealTime + PatienceSeconds;
        // Ends on whichever comes first: a wait begun at real time 10 is given up at 13.
        return world.Scheduler.Until(() => server.IsInitFinished || world.Clock.RealTime >= deadline);
    }

    public string GetUserId() => server.UserId;

    List<BackendAuthProvider> GetSupportedProviders() =>
        [instantiator.Create<EmailPasswordAuthProvider>(), instantiator.Create<GooglePlayAuthProvider>()];
}
