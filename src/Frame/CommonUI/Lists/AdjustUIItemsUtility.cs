/*
 * Sizes a pooled list of components to a count; the extension overload only supplies a factory
 * that instantiates the template under the container.
 */
using Brimvale.Engine.Injection;

namespace Brimvale.UI.Widgets;

public static class AdjustUIItemsUtility
{
    /// <summary>Makes a list show so many items: missing ones are made, surplus ones switched off and kept for later.</summary>
    public static void AdjustUIItems<T>(List<T> items, int targetCount, Func<T> create, Action<T, int>? initialize) where T : Component
    {
        for (var index = 0; index < targetCount; index++)
        {
            // One add closes the gap, as the index grows by one: with 2 items and a count of 4,
            // items 2 and 3 are made.
            if (index == items.Count) items.Add(create());
            items[index].Object.SetActive(true);
            initialize?.Invoke(items[index], index);
        }

        // A negative count starts at 0, which switches off the whole list.
        for (var index = Math.Max(0, targetCount); index < items.Count; index++) items[index].Object.SetActive(false);
    }

    public static void AdjustUIItems<T>(
        this IInstantiator instantiator, List<T> items, Template template, SceneObject container, int targetCount,
        Action<T, int>? initialize) where T : Component =>
        AdjustUIItems(items, targetCount, () => instantiator.Instantiate<T>(template, container), initialize);
}
