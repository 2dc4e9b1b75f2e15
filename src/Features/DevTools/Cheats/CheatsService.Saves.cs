/*
 * Carries whole saves in and out of the running game. Loads come from the prepared definitions,
 * the clipboard and the named slots, and all of them end in LoadSaveDocument. There the cheat
 * switch is checked, the data handler takes the JSON, and a reboot starts the game again from it.
 * Saves go the other way, through SerializeDataToJson.
 */
using Brimvale.Common.Accounts;
using Brimvale.Common.Campaign;
using Brimvale.Common.Data;
using Brimvale.Common.GameFlow;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Time;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Cheats;

public sealed partial class CheatsService
{
    List<GotoSavefile> PreparedSaves => Get<DefinitionLibrary>().All<GotoSavefile>();
    SaveFileSlots Slots => Get<SaveFileSlots>();

    public async Task ResetProgressAndRestart()
    {
        if (Allowed<IAccountService>() is not { } account) return;
        var result = await account.DeleteAccount();
        // Reboots only once the deletion has succeeded; otherwise the running game stays as it is
        // and the reason goes to the log.
        if (result.Success) Get<IGameFlowService>().RebootGame();
        else world.Log.Warning("Reset progress failed: " + result.Message);
    }

    public IEnumerable<int> GetGotoChapters() => PreparedSaves.Select(save => save.Chapter);

    public void GotoChapter(int chapter)
    {
        if (PreparedSaves.Find(save => save.Chapter == chapter) is { } prepared) LoadSaveDocument(prepared.Json);
    }

    public void CopyCurrentSaveJson() => world.Device.Clipboard = Get<IDataHandler>().SerializeDataToJson();
    public void LoadJsonFromBuffer() => LoadSaveDocument(world.Device.Clipboard);
    public IEnumerable<string> GetSaveFileNames() => Slots.All.Select(slot => slot.ToString());
    public void DeleteSaveFile(int saveFileIndex) => Slots.RemoveAt(saveFileIndex);

    public void LoadSaveFile(int saveFileIndex)
    {
        if (Slots.All.ElementAtOrDefault(saveFileIndex) is { } slot) LoadSaveDocument(slot.Json);
    }

    /// <summary>
    /// The slot is labelled with the chapter to be played next: with 4 chapters won it says 5.
    /// </summary>
    public void CreateSaveFile(string name) => Slots.Add(new SaveFileData(name, Get<IMainChapterService>().GetTopCompletedChapter() + 1,
        Get<IDateTimeService>().Now.Ticks, Get<IDataHandler>().SerializeDataToJson()));

    public void LoadSaveDocument(string json)
    {
        if (!CheatsAllowed) return;
        try
        {
            Get<IDataHandler>().LoadDataFromJson(json);
        }
        catch (ArgumentException refusal)
        {
            // Returning here keeps the game from rebooting on a refused document. Exceptions of
            // other types pass on to the caller.
            world.Log.Warning($"[CheatsService] Nothing was loaded: {refusal.Message}");
            Get<IPopupTextMessageService>().ShowMessage("That is no exported save.");
            return;
        }
        Get<IGameFlowService>().RebootGame();
    }
}
