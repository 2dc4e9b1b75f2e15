using Brimvale.Common.Audio;
using Brimvale.Engine;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Desktop.Outside;

/// <summary>Names the product and its price, says that no money moves, and asks.</summary>
public sealed class TestStoreSheet : Overlay
{
    /// <summary>Until then the buttons sleep, so that a double click buys nothing.</summary>
    const float WakeSeconds = 0.3f;

    Text _name;
    Text _price;
    Text _note;
    UIButton _payButton;
    string _openSound;

    IAudioService? _audio;
    Action<EReceiptState?> _onChoice;

    void Construct(IAudioService? audio = null) => _audio = audio;

    /// <param name="name">A text key, or the words themselves.</param>
    /// <param name="onChoice">Hears the state in which the receipt begins, or null for no purchase.</param>
    public void Show(string name, string price, bool isOwned, Action<EReceiptState?> onChoice)
    {
        _onChoice = onChoice;
        _name.SetKey(name);
        _price.Value = price;
        _payButton.Label.SetKey("store.test.buy", price);
        _note.SetKey(isOwned ? "testStore.owned" : "testStore.later.text");
        Open();
        _audio?.PlaySfx(_openSound);
        Group.Interactable = false;
        World.Tweens.Over(WakeSeconds, _ => { }).InRealTime().BoundTo(this).OnComplete(() => Group.Interactable = true);
    }

    public void BUTTON_Cancel() => Choose(null);

    protected override void OnBackPressed() => BUTTON_Cancel();

    protected override void OnCutShort() => _onChoice(null);

    void BUTTON_Pay() => Choose(EReceiptState.Paid);

    void BUTTON_PayLater() => Choose(EReceiptState.Waiting);

    void Choose(EReceiptState? choice)
    {
        if (Close()) _onChoice(choice);
    }
}
