using Brimvale.Engine.Interface;
using Brimvale.Engine.Scenes;
using Brimvale.Engine.Templates;

namespace Zarnok.Debugging;

/// <summary>Draws the debugger's top page and its popup. Game time stands still behind it.</summary>
public sealed class DebuggerCanvas : Component
{
    SceneObject _page;
    Text _title;
    ScrollView _list;
    SceneObject _rowsParent;
    Template<DebugRow> _rowTemplate;
    DebuggerPopup _popup;

    readonly List<DebugRow> _rows = [];
    Debugger _debugger;
    SceneLoader _scenes;
    IDisposable _hold;
    Screen? _shown;
    bool _isDirty = true;

    void Construct(Debugger debugger, SceneLoader scenes) => (_debugger, _scenes) = (debugger, scenes);

    protected override void OnCreated()
    {
        _hold = Clock.Hold();
        _debugger.Changed += MarkDirty;
    }

    protected override void OnDestroyed()
    {
        _hold.Dispose();
        _debugger.Changed -= MarkDirty;
        if (_shown != null) _shown.Changed -= MarkDirty;
    }

    protected override void OnUpdate()
    {
        if (World.Input.WasBackPressed) GoBack();
        if (!_isDirty) return;
        _isDirty = false;
        _popup.Show(_debugger.Popup);
        _page.SetActive(_debugger.IsOpen);
        if (_debugger.Top is { } page) Show(page);
    }

    void BUTTON_Back() => _debugger.Previous();

    void BUTTON_Close() => _debugger.TryClose();

    void MarkDirty() => _isDirty = true;

    void GoBack()
    {
        if (_debugger.Popup is { } popup) _debugger.AnswerPopup(confirmed: !popup.showCancelButton);
        else _debugger.Previous();
    }

    void Show(Screen page)
    {
        if (page != _shown)
        {
            if (_shown != null) _shown.Changed -= MarkDirty;
            (_shown, _title.Value, _list.Offset) = (page, page.title, 0);
            page.Changed += MarkDirty;
        }

        if (_rows.Select(row => row.Widget).SequenceEqual(page.Widgets)) return;
        foreach (var row in _rows) row.Discard();
        _rows.Clear();
        foreach (var widget in page.Widgets)
        {
            _rows.Add(_scenes.Innermost.Instantiate(_rowTemplate, _rowsParent));
            _rows[^1].Show(widget, page);
        }
    }
}
