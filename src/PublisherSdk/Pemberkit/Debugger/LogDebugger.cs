namespace Zarnok.Debugging;

/// <summary>Chooses what the SDK's log keeps.</summary>
public sealed class LogDebugger(ZarnokLog log, ZarnokConfig config) : CustomDebugger
{
    static readonly (string Name, LogType Level)[] Levels =
        [("Errors only", LogType.Error), ("Errors and warnings", LogType.Warning), ("Everything", LogType.Log)];

    public override bool ReSetupScreenOnShown => true;
    public override string Picture => "quest";

    public override string GetTitle() => "Log";
    public override int GetOrderIndex() => 200;

    public override void SetupScreen(Screen screen)
    {
        screen.CopyToClipboard("SDK version", config.Version());
        screen.Label("Lines below a warning reach the console only with --verbose.");

        screen.OpenFoldout("Level");
        screen.CreateRadioGroup();
        foreach (var (name, level) in Levels)
        {
            screen.RadioButton(name, isOn =>
            {
                if (isOn) log.SetLogLevel(level);
            }).SetValueWithoutCallingCallback(log.GetLogLevel == level);
        }
        screen.CloseRadioGroup();

        screen.OpenFoldout("Modules");
        foreach (var module in Enum.GetValues<Module>().Except([Module.NONE, Module.ALL_MODULES]))
            screen.Toggle(module.ToString(), (log.ModuleFilter & (int)module) != 0, _ => log.ToggleModule((int)module));
        screen.CloseFoldout();
    }
}
