/*
 * Gives the auto battler its two pieces of interface: a pop-up that hands a typed script to the
 * service, and a display that shows the progress and can stop the run. Both act through
 * IAutoBattlerService.
 */
using Brimvale.Common.Campaign;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.Features.AutoBattler;

/// <summary>A script is typed or pasted here, and run.</summary>
public sealed class AutoBattlerInputPopUp : UIPanel, IUIAutoBattlerInputPopUp
{
    TextField _heroIdInputField;
    IAutoBattlerService _autoBattler;

    void Construct(IAutoBattlerService autoBattler) => _autoBattler = autoBattler;

    void BUTTON_ClearInout() => _heroIdInputField.Value = "";

    void BUTTON_PasteClipboard()
    {
        // An empty clipboard leaves the field as it was. Line breaks are brought to one form,
        // whatever system the text came from.
        if (World.Device.Clipboard is { Length: > 0 } text) _heroIdInputField.Value = text.ReplaceLineEndings("\n");
    }

    void BUTTON_RunCommand() => _autoBattler.EnqueCommandsFromScript(_heroIdInputField.Value.Trim());
}

/// <summary>All that is seen of the script while it plays, and the way out.</summary>
public sealed class AutoBattleDisplay : Component
{
    Text _progress;
    IAutoBattlerService _autoBattler;
    IMainChaptersBattleService _battle;

    void Construct(IAutoBattlerService autoBattler, IMainChaptersBattleService battle) =>
        (_autoBattler, _battle) = (autoBattler, battle);

    protected override void OnUpdate()
    {
        // Without a player unit the last text stays. Both indices count from 0, so 1 is added for
        // display.
        if (_battle.GetPlayerUnitWithStats() != null)
            _progress.Value = $"Chapter {_battle.GetChapterIndex() + 1}, wave {_battle.GetWaveIndex() + 1}";
    }

    void BUTTON_Stop() => _autoBattler.Stop();
}
