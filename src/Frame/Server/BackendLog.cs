namespace Zarnok.Backend.Server;

/// <summary>The log of everything that talks to the game server. Tokens and the device id, which signs in, never go here.</summary>
public sealed class BackendLog(ILog log, BackendServerSettings settings)
{
    public enum LogLevel { Info, Warning, Error, None }

    public void Info(string message) => Write(LogLevel.Info, ELogLevel.Info, message);
    public void Warning(string message) => Write(LogLevel.Warning, ELogLevel.Warning, message);
    public void Error(string message) => Write(LogLevel.Error, ELogLevel.Error, message);

    void Write(LogLevel level, ELogLevel engineLevel, string message)
    {
        if (settings.LogLevel <= level) log.Write(engineLevel, "[Backend] " + message);
    }
}
