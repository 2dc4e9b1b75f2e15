/*
 * Loads a pet's two prefabs through the addressable service; a definition without a reference
 * gives null, and the service is not asked.
 */
using Brimvale.Common.Addressable;
using Brimvale.Common.Pets;

namespace Brimvale.Features.Pets;

public sealed class PetPrefabLoader(IAddressableService addressables) : IPetPrefabLoader
{
    public Task<Template?> LoadPetPrefabAsync(IPetDefinition definition) => Load(definition.GetPetPrefabReference());

    public Task<Template?> LoadPetWanderingPrefabAsync(IPetDefinition definition) => Load(definition.GetPetWanderingPrefabReference());

    async Task<Template?> Load(Template? reference) => reference == null ? null : await addressables.LoadPrefabAsync(reference);
}
