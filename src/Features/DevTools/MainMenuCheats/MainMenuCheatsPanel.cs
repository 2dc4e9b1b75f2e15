/*
 * Runs the small cheat panel of the hub. Its buttons pass on to the cheats service, the clock, the
 * progression log and the settings, and the panel itself keeps only the look of its buttons and
 * its place on screen. Quick saves are JSON texts in the settings, one key for each slot; loading
 * one goes through the cheats service, which reboots the game. OnUpdate closes the panel once
 * cheats are switched off.
 */
using System.Numerics;
using Brimvale.Common.Data;
using Brimvale.Common.ProgressionLog;
using Brimvale.Common.Time;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Storage;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.MainMenuCheats;

/// <summary>Stays in a corner of the hub: quick saves, the clipboard, the clock, the log, and the way to all other cheats.</summary>
public sealed class MainMenuCheatsPanel : UIPanel, IMainMenuCheatsPanel
{
    const string PP_TEST_SAVE_DATA_ = "TEST_SAVE_DATA_";

    SceneObject DebugConsole;
    List<UIButton> SaveDataButtons = [];
    List<UIButton> LoadDataButtons = [];
    UIDevDateTimeDisplay DateTimeDisplay;
    Box ContentContainer;

    ICheatsService _cheats;
    IDateTimeService _time;
    IProgressionLogService _progressionLog;
    IDataHandler _dataHandler;
    IStoredSettings _settings;

    void Construct(ICheatsService cheats, IDateTimeService time, IProgressionLogService log, IDataHandler data, IStoredSettings settings) =>
        (_cheats, _time, _progressionLog, _dataHandler, _settings) = (cheats, time, log, data, settings);

    public override void OnPanelCreated()
    {
        // Slots count from 1 while the lists count from 0, so the first button uses
        // TEST_SAVE_DATA_1. UpdateSaveLoadButtonStates adds the same 1 and has to stay in step.
        foreach (var (index, button) in SaveDataButtons.Index()) button.Click += () => BUTTON_SaveData(index + 1);
        foreach (var (index, button) in LoadDataButtons.Index()) button.Click += () => BUTTON_LoadSaveData(index + 1);
    }

    public override void OnShowStart() => UpdateSaveLoadButtonStates();

    protected override void OnUpdate()
    {
        if (!_cheats.CheatsAllowed) BUTTON_Close();
    }

    void BUTTON_Close()
    {
        // The cheats service keeps this flag on its own, so closing the panel without clearing it
        // would leave it reported as open.
        _cheats.SetMenuOverlayCheatPanelOpened(false);
        Close();
    }

    // As a screen over the hub, which therefore shows everything anew when it is closed.
    void BUTTON_OpenCheatsInBuildPanel() => _panelService.Open<IMainMenuCheatsInBuildPanel>();

    void BUTTON_CopyProgressionInfo() => World.Device.Clipboard = _progressionLog.GetTestLogProgressionString();
    void BUTTON_OnConsoleButtonClick() => DebugConsole.SetActive(!DebugConsole.ActiveSelf);
    void BUTTON_PROGRSToBuffer() => _cheats.CopyCurrentSaveJson();
    void BUTTON_PROGRSFromBuffer() => _cheats.LoadJsonFromBuffer();
    /// <summary>
    /// LoadSaveDocument checks the cheat switch and refuses text that is no save, so neither is
    /// checked here.
    /// </summary>
    void BUTTON_LoadSaveData(int saveDataSlot) => _cheats.LoadSaveDocument(_settings.GetString(PP_TEST_SAVE_DATA_ + saveDataSlot));

    void BUTTON_SaveData(int saveDataSlot)
    {
        _settings.SetString(PP_TEST_SAVE_DATA_ + saveDataSlot, _dataHandler.SerializeDataToJson());
        // Saved at once rather than left for later; then the buttons are refreshed, so the slot
        // just filled can be loaded.
        _settings.Save();
        UpdateSaveLoadButtonStates();
    }

    void BUTTON_AddDay() => MoveClock(_time.AddDay);
    void BUTTON_AddHour() => MoveClock(() => _time.AddHours(1));
    void BUTTON_AddMinute() => MoveClock(() => _time.AddMinutes(1));
    void BUTTON_ResetDate() => MoveClock(_time.ResetOffset);

    void BUTTON_FlipContent()
    {
        // The old anchor is read before either property is set, and both get the same corner.
        ContentContainer.Anchor = ContentContainer.Pivot = ContentContainer.Anchor == Anchor.TopRight ? Anchor.TopLeft : Anchor.TopRight;
        // Mirrors the offset so the distance to the edge stays the same: (-10, 20) at the right
        // becomes (10, 20) at the left.
        ContentContainer.At *= new Vector2(-1, 1);
    }

    /// <summary>
    /// Takes the change as an action so that the display is refreshed after each of them.
    /// </summary>
    void MoveClock(Action move)
    {
        move();
        DateTimeDisplay.UpdateDisplay();
    }

    void UpdateSaveLoadButtonStates()
    {
        foreach (var (index, button) in SaveDataButtons.Index())
        {
            var holdsData = _settings.HasKey(PP_TEST_SAVE_DATA_ + (index + 1));
            button.Style = holdsData ? ButtonStyle.Positive : ButtonStyle.Danger;
            // The two lists are matched by position: each save button needs a load button at the
            // same index.
            LoadDataButtons[index].Interactable = holdsData;
        }
    }
}
