/*
 * Adds a debugger page that shows the state of the save, copies it, and can make it pass for an
 * old one. The button sets back the marks by which a conversion is refused and reboots the game.
 * Chapters are left alone, so the bucket still follows from the player's own progress.
 */
using Brimvale.Common.Data;
using Brimvale.Common.GameFlow;
using Brimvale.Common.GameVersion;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Storage;
using Zarnok.Debugging;

namespace Brimvale.Features.Migration;

/// <summary>No player of this game has an old save, so this is the way to see one converted.</summary>
public sealed class SavesDebugger(
    IGameVersionService versions, IGameVersionMigrationTarget target, ITutorialService tutorial, IGameFlowService gameFlow,
    IDataHandler saves, IStoredSettings settings, Debugger debugger) : CustomDebugger
{
    public override bool ReSetupScreenOnShown => true;
    public override string Picture => "out-account-other";

    public override string GetTitle() => "Saves";

    public override int GetOrderIndex() => 240;

    public override void SetupScreen(Screen screen)
    {
        screen.Label("First played in", versions.GetFirstInstalledVersion().ToString());
        screen.Label("Migration finished", target.GetIsRevampMigrationFinished() ? "yes" : "no");
        screen.CopyToClipboard("The whole save", $"{saves.GetRepositories().Count} documents", saves.SerializeDataToJson);
        screen.Button("Make this an old save", MakeOldSave);
    }

    void MakeOldSave()
    {
        // Lies below the default cut-off of 3.0.6. The jokers lesson is undone too, since either
        // sign alone would prevent the conversion.
        target.SetFirstInstalledVersion(new Version(0, 9, 0));
        target.SetRevampMigrationFinished(false);
        tutorial.SetIsJokersCompleted(false);
        // A failure noted for this version would postpone the conversion.
        settings.DeleteKey(RevampMigrationHandler.FailedInKey);
        debugger.TryClose();
        gameFlow.RebootGame();
    }
}
