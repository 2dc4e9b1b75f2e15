/*
 * Puts a module and a tag before each line and leaves the decision whether to write it to a
 * `ZarnokLogger`. The constructor reads the level and the module filter from the stored settings,
 * and `SetLogLevel` and `ToggleModule` write each change back, so that both outlast the run.
 * Listeners to `logReceived` are attached straight to the inner logger, which must be disposed
 * through this class.
 */
using Brimvale.Engine.Platform;
using Brimvale.Engine.Storage;
using Zarnok.Internal;

namespace Zarnok;

/// <summary>The SDK's log: each line has a module and a tag, and the device remembers which of them it wants to see.</summary>
public sealed class ZarnokLog : IDisposable
{
    public const string TAG = "Pemberkit";
    const string LevelKey = "ZarnokLogLevel2";
    const string FilterKey = "ZarnokLogFilter";

    readonly ZarnokLogger _logger;
    readonly IStoredSettings _stored;

    public ZarnokLog(
        ILog log, IStoredSettings stored, Application application, PemberkitSettings? settings = null, TimeProvider? time = null)
    {
        _stored = stored;
        // With nothing stored all modules are on, and a stored number above 255 is cut to 255.
        _logger = new ZarnokLogger(log, time ?? TimeProvider.System, settings?.zarnokLogAddTimestamp == true)
        {
            ModuleFilter = Math.Min(stored.GetInt(FilterKey, (int)Module.ALL_MODULES), (int)Module.ALL_MODULES),
        };
        var isTalkative = application.IsDevelopmentBuild || application.Identifier == PemberkitSettings.TestApplicationIdentifier;
        // Goes through the setter, which also stores the level. The default chosen at the first
        // run is therefore kept, and later runs read it instead of choosing anew.
        SetLogLevel(stored.GetInt(LevelKey, (int)(isTalkative ? LogType.Log : LogType.Error)));
    }

    public event Action<string, string, LogType>? logReceived
    {
        add => _logger.logReceived += value;
        remove => _logger.logReceived -= value;
    }

    public bool IsDebugLogsEnabled => _logger.LogLevel == LogType.Log;
    public LogType GetLogLevel => _logger.LogLevel;
    public int ModuleFilter => _logger.ModuleFilter;

    /// <summary>
    /// For example, module IAP, tag "Shop" and message "Ready" give "Pemberkit/IAP/Shop: Ready".
    /// </summary>
    public static string Format(Module module, string tag, string message) => $"{TAG}/{module}/{tag}: {message}";

    public void LogDebug(Module module, string tag, string message) => Log(module, tag, message, LogType.Log);
    public void LogWarning(Module module, string tag, string message) => Log(module, tag, message, LogType.Warning);
    public void LogError(Module module, string tag, string message) => Log(module, tag, message, LogType.Error);
    public void Log(Module module, string tag, string message, LogType type) => _logger.Log(module, Format(module, tag, message), type);

    public void EnableDebugLogs(bool enable) => SetLogLevel(enable ? LogType.Log : LogType.Error);
    public void SetLogLevel(int level) => SetLogLevel((LogType)level);

    public void SetLogLevel(LogType level)
    {
        _logger.LogLevel = level;
        _stored.SetInt(LevelKey, (int)level);
    }

    /// <summary>
    /// Flips each bit that is set in `modules`: from 255, toggling ANALYTICS (2) gives 253 and
    /// silences it, and toggling it again gives 255.
    /// </summary>
    public void ToggleModule(int modules)
    {
        _logger.ModuleFilter ^= modules;
        _stored.SetInt(FilterKey, _logger.ModuleFilter);
    }

    public void Dispose() => _logger.Dispose();
}
