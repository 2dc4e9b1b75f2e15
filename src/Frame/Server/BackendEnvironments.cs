using Brimvale.Engine.Storage;

namespace Zarnok.Backend.Server;

/// <summary>Chooses the server that this run talks to.</summary>
public sealed class BackendEnvironments(BackendServerSettings settings, IStoredSettings stored, World world, BackendLog log)
{
    const string EnvironmentKey = "Environment";

    /// <summary>The chosen server; null when the game runs without one.</summary>
    public BackendEnvironmentDefinition? Current { get; private set; }

    /// <summary>A server on this machine needs no network.</summary>
    public bool IsReachable => Current != null && (Current.Address.IsLoopback || world.Device.IsOnline);

    public bool IsServerless => settings.Environments.Count == 0;

    /// <summary>Takes the forced environment, else the one that a developer stored, else production.</summary>
    public void Choose(BackendEnvironmentType? forced = null)
    {
        if (IsServerless) return;
        var kept = stored.GetInt(EnvironmentKey);
        var type = forced ?? (kept > 0 ? (BackendEnvironmentType)kept : BackendEnvironmentType.Prod);
        Current = settings.Environments.FirstOrDefault(environment => environment.Type == type);
        if (Current != null) return;

        // A developer's choice may outlive the server, and a game that knows one server has no choice.
        Current = settings.Environments[0];
        if (settings.Environments.Count > 1) log.Error($"No environment found for the type of {type}");
    }

    /// <summary>For developers: the next start uses this environment.</summary>
    public void OverrideEnvironment(BackendEnvironmentType type) => stored.SetInt(EnvironmentKey, (int)type);
}
