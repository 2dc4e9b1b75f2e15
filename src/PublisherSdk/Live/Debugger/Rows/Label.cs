using Brimvale.Engine.Interface;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Debugger;

public enum OfferType { OFFER, TWOPO, NPO, SPIN }

/// <summary>The heading of one entry, which folds its rows and copies its subject as JSON.</summary>
public sealed class Label : Foldable
{
    Text _labelText;
    Image _offerIcon;

    // One for each OfferType.
    string[] _offersSprites = [];

    string _name = "";
    string _data = "";

    public List<SceneObject> itemsInContent { get; } = [];

    public void Init(string labelName, string data)
    {
        (_name, _data) = (labelName, data);
        _labelText.ShowPlain(labelName);
        Toggle(false);
    }

    public void SetupOfferUI(OfferType type)
    {
        _offerIcon.Sprite = _offersSprites[(int)type];
        _offerIcon.Object.SetActive(true);
    }

    protected override void OnToggled(bool isOpen) => itemsInContent.ForEach(row => row.SetActive(isOpen));

    void BUTTON_Copy() => Screen.Copy(_data, $"{_name} data copied to clipboard");
}
