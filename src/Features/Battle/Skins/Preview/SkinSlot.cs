namespace Brimvale.Features.Battle.Skins;

static class SkinSlot
{
    /// <summary>Makes a piece of a skin in place of the one before.</summary>
    public static T Replace<T>(this IInstantiator instantiator, T? previous, Template<T> template, SceneObject parent) where T : Component
    {
        previous?.Object.DestroyNow();
        return instantiator.Instantiate(template, parent);
    }
}
