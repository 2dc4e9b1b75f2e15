using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Places;

/// <summary>
/// A ranking of any length, in which the player's own row never leaves the view. Where nobody else is listed, a picture and a sentence
/// fill the room.
/// </summary>
public sealed class UIPlacesList : Component, IRowSource
{
    const int DividerIndex = 3, DividerKind = 1;
    const float DividerHeight = 20;

    RecycledList _list;
    Template _row, _divider;
    SceneObject _alone;
    Text _aloneText;

    IInstantiator _instantiator;
    IReadOnlyList<Place> _places = [];

    int IRowSource.Count => _places.Count > DividerIndex ? _places.Count + 1 : _places.Count;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    /// <summary>Keeps the view where it is.</summary>
    /// <param name="aloneKey">Said when the list is empty or holds only the player.</param>
    public void Show(IReadOnlyList<Place> places, string aloneKey = "events.alone")
    {
        _places = places;
        _alone.SetActive(places is [] or [{ IsOwn: true }]);
        _aloneText.SetKey(aloneKey);
        _list.StickyRow = places.Index().Where(row => row.Item.IsOwn).Select(row => RowOf(row.Index)).FirstOrDefault(-1);
        _list.Show(this);
    }

    /// <summary>To the top if the player is not listed, or only added to those who are.</summary>
    public void ScrollToOwn()
    {
        var own = _places.Index().FirstOrDefault(row => row.Item.IsOwn && row.Item.Rank <= row.Index + 1).Index;
        _list.ScrollToRow(RowOf(own), glide: false);
    }

    static int RowOf(int place) => place < DividerIndex ? place : place + 1;

    int IRowSource.KindOf(int index) => index == DividerIndex ? DividerKind : 0;
    float IRowSource.LengthOf(int index) => index == DividerIndex ? DividerHeight : 0;
    SceneObject IRowSource.Create(int kind, SceneObject parent) => _instantiator.Instantiate(kind == DividerKind ? _divider : _row, parent);

    void IRowSource.Bind(SceneObject cell, int index) =>
        cell.GetComponent<UIPlaceRow>()?.Show(_places[index < DividerIndex ? index : index - 1]);
}
