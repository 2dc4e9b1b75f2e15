/*
 * Loads templates, creates instances of them and counts the uses of each. A successful load adds
 * one use and Release takes one away. InstantiateAsync ties its use to the instance and gives it
 * back on destruction, while a direct caller of LoadPrefabAsync gives it back through Release.
 */
using Brimvale.Common.Addressable;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Addressable;

/// <summary>Reading a template takes well under a frame, so every task here is complete when it is returned.</summary>
public sealed class AddressableService : IAddressableService
{
    readonly Dictionary<Template, int> _usageCounts = [];

    public int UsageCount(Template reference) => _usageCounts.GetValueOrDefault(reference);

    public async Task<T?> InstantiateAsync<T>(IInstantiator instantiator, Template reference, SceneObject? parent = null) where T : class
    {
        // Stands outside the try, because a failed load has counted no use that could be released.
        await LoadPrefabAsync(reference);
        try
        {
            var instance = instantiator.Instantiate(reference, parent);
            instance.Destroyed += () => Release(reference);
            // Null when the instance neither is a T nor has such a component; it still exists then
            // and holds its use until destroyed.
            return instance as T ?? instance.GetComponent<T>();
        }
        catch
        {
            Release(reference);
            throw;
        }
    }

    public Task<Template> LoadPrefabAsync(Template reference)
    {
        try
        {
            reference.Load();
        }
        catch (ContentException problem)
        {
            // The failure travels in the task, with the template named and the file and line kept.
            var cause = $"Failed to load Addressable {reference}: {problem.Cause}";
            return Task.FromException<Template>(new ContentException(problem.File, problem.Line, cause, problem));
        }
        _usageCounts[reference] = UsageCount(reference) + 1;
        return Task.FromResult(reference);
    }

    public void Release(Template reference)
    {
        // The last use removes the entry, so a missing entry means 0 and the count can't go
        // negative.
        if (UsageCount(reference) > 1) _usageCounts[reference]--;
        else _usageCounts.Remove(reference);
    }
}
