/*
 * Two helpers for the children of a container: one empties it, the other sorts entries and carries
 * their order over to the scene.
 */
namespace Brimvale.UI.Offers;

public static class OfferLists
{
    public static void DestroyChildren(this SceneObject container)
    {
        // The copy keeps the loop valid while children leave the container.
        foreach (var child in container.Children.ToList()) child.DestroyNow();
    }

    /// <summary>Puts entries of one container in order, smaller priorities first.</summary>
    public static void OrderByPriority(List<(SceneObject Entry, int Priority)> entries)
    {
        for (var place = 0; place < entries.Count; place++)
        {
            // Takes the smallest of what is left and swaps it into place: 3, 1, 2 becomes 1, 3, 2
            // and then 1, 2, 3. A swap can reorder entries of equal priority.
            var first = Enumerable.Range(place, entries.Count - place).MinBy(index => entries[index].Priority);
            (entries[place], entries[first]) = (entries[first], entries[place]);
            entries[place].Entry.SiblingIndex = place;
        }
    }
}
