using Brimvale.Engine.Platform;
using Brimvale.Engine.Storage;

namespace Brimvale.Common.Utilities;

/// <summary>
/// A file of notes that survive a crash, for following purchases and saves; only debug builds write to it. A full one begins anew.
/// </summary>
public sealed class FileLogger(DataFolder dataFolder, Device device, ILog log, TimeProvider? time = null)
{
    const long FullBytes = 4 << 20;

#if DEBUG
    public bool IsEnabled { get; set; } = true;
#else
    public bool IsEnabled { get; set; }
#endif

    public string GetPath() => dataFolder.PathOf("session_log.log");

    public void Log(string message)
    {
        if (!IsEnabled) return;
        Try("write", () =>
        {
            Directory.CreateDirectory(dataFolder.Path);
            var isFull = new FileInfo(GetPath()) is { Exists: true, Length: >= FullBytes };
            using var file = new FileStream(GetPath(), isFull ? FileMode.Create : FileMode.Append, FileAccess.Write, FileShare.Read);
            file.Write(System.Text.Encoding.UTF8.GetBytes($"{(time ?? TimeProvider.System).GetUtcNow().UtcDateTime:O} | {message}\n"));
        });
    }

    public string GetLog()
    {
        var text = "";
        Try("read", () => text = File.ReadAllText(GetPath()));
        return text;
    }

    public void ClearLog() => Try("clear", () => File.WriteAllText(GetPath(), ""));

    public void CopyToClipboard()
    {
        device.Clipboard = GetLog();
        log.Info("Log copied to clipboard.");
    }

    void Try(string what, Action action)
    {
        try
        {
            action();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            log.Error($"[FileLogger] {what} failed: {failure.Message}");
        }
    }
}
