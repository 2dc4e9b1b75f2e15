using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>Chooses one of a few words with a button on either side.</summary>
public sealed class StringSelector : Component
{
    Text _text;

    /// <summary>Goes on from the last with the first.</summary>
    bool _loop;

    List<string> _itemList = [];
    int _currentIndex;

    /// <summary>The player has pressed a button, which may have changed nothing.</summary>
    public event Action? OnMoved;

    public int GetIndex() => _currentIndex;

    public void SetIndex(int value)
    {
        _currentIndex = Math.Clamp(value, 0, Math.Max(0, _itemList.Count - 1));
        UpdateText();
    }

    public void Refresh(List<string> newList)
    {
        _itemList = newList;
        SetIndex(0);
    }

    void BUTTON_PreviousButton() => Move(-1);
    void BUTTON_NextButton() => Move(1);

    void Move(int step)
    {
        if (_itemList.Count == 0) return;
        var index = _currentIndex + step;
        SetIndex(_loop ? (index + _itemList.Count) % _itemList.Count : index);
        OnMoved?.Invoke();
    }

    void UpdateText() => _text.Value = _itemList.ElementAtOrDefault(_currentIndex) ?? "";
}
