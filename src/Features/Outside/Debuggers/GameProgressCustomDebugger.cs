using Brimvale.Common.Utilities;
using Brimvale.Engine.Storage;
using Zarnok.Debugging;

namespace Brimvale.Features.Debuggers;

/// <summary>Switches the cheats on, and hands out the log file, which only a game with a data folder has.</summary>
public sealed class GameProgressCustomDebugger(IStoredSettings stored, FileLogger? fileLog = null) : CustomDebugger
{
    const string CheatsAllowedKey = "GameProgressCustomDebuggerActive";

    public override string Picture => "trophy";

    public override string GetTitle() => "Game Progress";
    public override int GetOrderIndex() => 0;

    public override void SetupScreen(Screen screen)
    {
        screen.CheckboxButton("Set Open TestPanel Button Active", isOn => stored.SetBool(CheatsAllowedKey, isOn))
            .SetValueWithoutCallingCallback(stored.GetInt(CheatsAllowedKey) == 1);
        screen.Button("Copy Log File To Clipboard", () => fileLog?.CopyToClipboard());
        screen.Button("Clear Log File", () => fileLog?.ClearLog());
    }
}
