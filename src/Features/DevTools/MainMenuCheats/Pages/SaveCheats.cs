/*
 * Lists the cheats that store, load, delete and copy saves. The file names are read once for each
 * enumeration, so a save made afterwards appears only when the page is enumerated again.
 */
using Brimvale.Common.Accounts;

namespace Brimvale.UI.MainMenuCheats;

public sealed class SaveCheats(ICheatsService cheats, IAccountService? account = null) : ICheatPage
{
    public string Title => "Saves";

    public IEnumerable<Cheat> GetCheats()
    {
        var files = cheats.GetSaveFileNames().ToList();
        yield return new CheatText("Save under the name", "", cheats.CreateSaveFile);
        yield return new CheatChoice("Load", files, cheats.LoadSaveFile);
        yield return new CheatChoice("Delete", files, cheats.DeleteSaveFile);
        yield return new CheatButton("Copy the save", cheats.CopyCurrentSaveJson);
        yield return new CheatButton("Load from the clipboard", cheats.LoadJsonFromBuffer);
        // Offered only where an account service exists. Nothing awaits the task, so LogFailure
        // takes care of its errors.
        if (account != null) yield return new CheatButton("Delete the account", () => cheats.ResetProgressAndRestart().LogFailure());
    }
}
