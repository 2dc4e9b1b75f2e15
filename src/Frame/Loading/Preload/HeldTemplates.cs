/*
 * Pairs each load with one release per owner: only templates new to the owner's set are loaded,
 * and only those in the set are released.
 */
using Brimvale.Common.Addressable;

namespace Brimvale.Features.Loading.Preload;

/// <summary>Shares of loaded templates by owner; an owner holds each template once, however often it asks.</summary>
sealed class HeldTemplates(IAddressableService addressables)
{
    readonly Dictionary<string, HashSet<Template>> _byOwner = [];

    /// <summary>
    /// A live view of the keys, which HeroesPreloadService copies before it releases in a loop.
    /// </summary>
    public IEnumerable<string> Owners => _byOwner.Keys;

    public Task Hold(string owner, IEnumerable<Template?> templates)
    {
        if (!_byOwner.TryGetValue(owner, out var held)) _byOwner[owner] = held = [];
        // Add returns false for a template already held, so [A, null, A] loads A once; the
        // returned task covers only the new loads.
        return Task.WhenAll(templates.OfType<Template>().Where(held.Add).Select(addressables.LoadPrefabAsync).ToList());
    }

    public void Release(string owner, Template template)
    {
        if (_byOwner.GetValueOrDefault(owner)?.Remove(template) == true) addressables.Release(template);
    }

    public void ReleaseAll(string owner)
    {
        if (!_byOwner.Remove(owner, out var held)) return;
        foreach (var template in held) addressables.Release(template);
    }
}
