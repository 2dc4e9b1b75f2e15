/*
 * Shows the answers of the debug screen: a scrolling panel, and a row with a name, a status and
 * further information. A request to scroll only sets a flag, which the next OnUpdate acts on, so
 * several new rows before it cost one layout pass and one scroll.
 */
using Brimvale.Engine.Interface;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Debugger;

/// <summary>The panel in which the screen answers. Its rows add up until it is closed.</summary>
public sealed class MessageTabTop : DebugScreenPart
{
    public SceneObject scrollContent;
    ScrollView _scrollView;

    bool _hasNewRow;

    public void ScrollToEnd() => _hasNewRow = true;

    protected override void OnUpdate()
    {
        if (!_hasNewRow) return;
        _hasNewRow = false;
        // The layout must come first, or MaxOffset would still leave out the new row.
        World.Interface.UpdateLayout();
        _scrollView.ScrollTo(_scrollView.MaxOffset);
    }

    void BUTTON_Close()
    {
        Screen.ClearTabMessage();
        Object.SetActive(false);
    }
}

public sealed class OfferMessage : Component
{
    const int LongestMessage = 1000;

    Text _offerNameTxt;
    Text _offerStatusTxt;
    Text _offerInfoTxt;

    public void Show(string name, string? status, string? info)
    {
        _offerNameTxt.ShowPlain(name.TrimEnd(), LongestMessage);
        _offerStatusTxt.ShowPlain(status);
        _offerInfoTxt.ShowPlain(info, LongestMessage);
        // A row without information hides that text instead of keeping an empty block.
        _offerInfoTxt.Object.SetActive(!string.IsNullOrEmpty(info));
    }
}
