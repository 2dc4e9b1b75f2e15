/*
 * Builds an entry as a heading and rows that lie side by side in one container. Build makes the
 * heading, then calls the subclass's Init, which adds rows through the Create helpers; each such
 * row is recorded in the heading's itemsInContent. That list is what Discard works from.
 */
using Brimvale.Engine.Templates;

namespace Zarnok.Live.Debugger;

/// <summary>One entry of a list: a heading, and the rows that fold with it.</summary>
public abstract class KestrovaDebugUI
{
    public Label label { get; private set; }

    protected DebugScreen Screen { get; private set; }

    protected SceneObject rootObject { get; private set; }

    public void Build(DebugScreen screen, SceneObject container)
    {
        (Screen, rootObject) = (screen, container);
        // Has to come before Init, because Create adds each row to this label.
        label = screen.Make(screen.Rows.label, container);
        Init();
    }

    public void Discard()
    {
        // The rows are made as siblings of the heading, not its children, so destroying the
        // heading alone would leave them.
        label.itemsInContent.ForEach(row => row.Destroy());
        label.Object.Destroy();
    }

    /// <summary>Adds the rows, and then names the heading, which folds them.</summary>
    protected abstract void Init();

    protected void CreateValuePair(string key, object? value) => CreateRow(Screen.Rows.keyValuePair, key).ShowValue(value);

    protected void CreateInputPair(string key, string value, Action<string> onEnded) =>
        CreateRow(Screen.Rows.keyInputPair, key).Edit(value, onEnded);

    protected void CreateButtonPair(string key, string buttonTitle, Action onClick) =>
        CreateRow(Screen.Rows.keyButtonPair, key).Offer(buttonTitle, onClick);

    protected void CreateLabelAndDivider(string key) => CreateRow(Screen.Rows.labelAndDivider, key);

    protected T Create<T>(Template<T> template) where T : Component
    {
        var row = Screen.Make(template, rootObject);
        label.itemsInContent.Add(row.Object);
        return row;
    }

    T CreateRow<T>(Template<T> template, string key) where T : DebuggerKeyRow
    {
        var row = Create(template);
        row.ShowKey(key);
        return row;
    }
}
