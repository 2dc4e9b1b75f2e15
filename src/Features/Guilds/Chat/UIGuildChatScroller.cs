/*
 * Feeds the chat's entries to a recycled list and decides where the list stands after an update.
 * UpdateItems compares IDs, swaps the entries and restores the place, while the list uses the
 * IRowSource methods for a row's kind, height, cell and contents.
 */
using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>
/// The chat's list, oldest first. Whoever reads the newest lines sees further ones arrive; whoever reads older ones is left in peace.
/// </summary>
public sealed class UIGuildChatScroller(RecycledList list, UIGuildChatItem cells, IInstantiator instantiator) : IRowSource
{
    const float BottomMargin = 5;

    List<IGuildChatMessageData> _messages = [];
    List<object> _ids = [];

    public int Count => _messages.Count;

    /// <summary>Answers whether anything has changed.</summary>
    public bool UpdateItems(List<IGuildChatMessageData> messages)
    {
        List<object> ids = [.. messages.Select(UIGuildChatItem.IdOf)];
        if (ids.SequenceEqual(_ids)) return false;

        // The place has to be taken before the entries are swapped, as it is measured on the old
        // rows. If the row being read began at 800 with the offset at 830, it stands 30 in; should
        // it now begin at 600, the offset becomes 630. When that row is gone, the list goes to the
        // newest.
        var staysAtBottom = _ids.Count == 0 || IsDisplayingFewLastElements();
        var (first, _) = list.RowsInView;
        var readId = _ids.ElementAtOrDefault(first);
        var distance = list.Offset - list.StartOf(first);

        (_messages, _ids) = (messages, ids);
        list.Show(this);
        var read = readId == null ? -1 : ids.IndexOf(readId);
        if (staysAtBottom || read < 0) SetScrollPositionToIndexImmediate(0);
        else list.Offset = list.StartOf(read) + distance;
        return true;
    }

    /// <param name="index">Counts from the newest.</param>
    public void SetScrollPositionToIndexImmediate(int index) => list.ScrollToRow(_messages.Count - 1 - index, glide: false);

    /// <summary>
    /// Within half a view of the end: with a height of 600 and a maximum offset of 2000, anything
    /// above 1700.
    /// </summary>
    public bool IsDisplayingFewLastElements() => list.Offset > list.MaxOffset - list.Rect.Height / 2;
    public bool IsAtBottom() => list.Offset >= list.MaxOffset - BottomMargin;

    int IRowSource.KindOf(int index) => cells.KindOf(_messages[index]);
    float IRowSource.LengthOf(int index) => cells.GetCellViewSize(_messages[index], _messages.ElementAtOrDefault(index - 1));
    SceneObject IRowSource.Create(int kind, SceneObject parent) => instantiator.Instantiate(cells.TemplateOf(kind), parent);

    void IRowSource.Bind(SceneObject cell, int index) => cell.GetComponent<AChatCell>()!.Initialize(
        _messages[index], _messages.ElementAtOrDefault(index - 1), _messages.ElementAtOrDefault(index + 1));
}
