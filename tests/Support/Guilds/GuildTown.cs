using BackendHttp;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.GameServer;
using Zarnok.Backend.Server;

namespace Brimvale.Testing;

/// <summary>
/// A game server with the shipped tables, and other players who live on it. The game waits for its answers, so that they come within a
/// few frames however fast a test runs.
/// </summary>
public sealed class GuildTown : ITickable, IDisposable
{
    readonly TemporaryFolder _folder = new();
    readonly PatientLine _line = new();
    readonly GameServerHost _host;
    TimeSpan _shift;

    public GuildTown(TimeProvider time) => _host = GameServerHost.Start(new(_folder.Path, "key")
    {
        Time = time,
        LiveFolder = ContentFolder.Locate().PathOf("live"),
        AllowsDebugCalls = true,
        CalendarShift = () => _shift,
    });

    /// <summary>The server doesn't answer.</summary>
    public bool IsCutOff { get => _line.IsCutOff; set => _line.IsCutOff = value; }

    /// <summary>What the guilds of others say of themselves.</summary>
    public string Motto { get; set; } = "We ride at noon. Possibly.";

    /// <summary>For a game's <c>bind</c>.</summary>
    public static void Bind(Container services)
    {
        services.BindAll<GuildTown>();
        services.Rebind<BackendServerSettings>().FromMethod(_ => services.Resolve<GuildTown>().Settings);
    }

    BackendServerSettings Settings => _line.On(BackendServerSettings.For(_host.Address, _host.ServerKey)) with
    {
        ShiftCalendar = shift => _shift = shift,
    };

    /// <summary>Another player, known by the name.</summary>
    public BackendHttpClient SignIn(string name, int level = 20)
    {
        var client = new BackendHttpClient(_host.Address, _host.ServerKey, new HttpAdapter(_host.Address))
        {
            Timeout = (int)PatientLine.Patience.TotalSeconds,
        };
        Ask(() => client.AuthenticateDeviceAsync(new() { Account = new() { Id = $"the-device-of-{name}" } }));
        Ask(() => client.UpdatePlayerProfileAsync(new() { DisplayName = name }));
        Ask(() => client.GuildSyncAsync(new() { Progress = new() { Tolvat = new() { Level = level } } }));
        return client;
    }

    /// <summary>A guild of others; the first of them leads.</summary>
    public string Found(string guild, string logo, GuildJoiningPolicy policy, params string[] members)
    {
        var leader = SignIn(members[0]);
        var id = Ask(() => leader.GuildCreateAsync(new()
        {
            Name = guild,
            Description = Motto,
            Logo = logo,
            CountryCode = "nl",
            JoiningSettings = new() { Policy = policy },
        })).Guild!.Id!;
        foreach (var member in members.Skip(1))
        {
            var client = SignIn(member);
            Ask(() => client.GuildSendJoinRequestAsync(new() { GuildId = id }));
        }

        return id;
    }

    /// <summary>Waits for the answer, off the game's thread.</summary>
    public static T Ask<T>(Func<Task<T>> call) => Task.Run(call).GetAwaiter().GetResult();

    public void Tick() => _line.Wait();

    public void Dispose()
    {
        Task.Run(async () => await _host.DisposeAsync()).GetAwaiter().GetResult();
        _folder.Dispose();
    }
}
