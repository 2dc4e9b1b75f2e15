/*
 * Keeps the figures in the tree house in step with the owned pets that may wander there, and finds
 * the figure under a point. Showing subscribes to the pet events; each event, like the showing
 * itself, marks the figures out of date and starts the update loop unless it is already running.
 * The loop first removes figures that no longer belong, then loads and creates missing ones.
 * Hiding keeps the figures for the next showing, while destroying clears them.
 */
using System.Numerics;
using Brimvale.Common.Addressable;
using Brimvale.Common.Pets;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.PetsWandering;

public sealed class PetsWanderingService(
    IPetsService pets, IInstantiator instantiator, PetsWanderingConfig config, IPetPrefabLoader prefabLoader,
    IAddressableService addressables, IRandom random, Scheduler scheduler) : IPetsWanderingService, IDisposable
{
    /// <summary>
    /// At scale 1 the box reaches this far to either side of the figure's position and HitHeight
    /// above it. At scale 2 it is 2.5 wide and 1.75 high.
    /// </summary>
    const float HitHalfWidth = 0.625f;
    const float HitHeight = 0.875f;

    readonly OrderedDictionary<IPetServiceItem, WanderingPet> _wanderingPets = [];
    bool _isShown;
    bool _isUpdating;
    bool _isOutOfDate;

    public void ShowWanderingPets()
    {
        config.WanderingAreaParent.SetActive(true);
        Listen(true);
        BringUpToDate();
    }

    public void HideWanderingPets()
    {
        Listen(false);
        config.WanderingAreaParent.SetActive(false);
    }

    public void DestroyWanderingPets()
    {
        Listen(false);
        foreach (var figure in _wanderingPets.Values) figure.SelfDestroy();
        _wanderingPets.Clear();
    }

    /// <summary>
    /// Where boxes overlap, the highest average sorting order wins. Null means that no figure was
    /// hit.
    /// </summary>
    public IPetServiceItem? TryGetPetAtWorldPoint(Vector2 worldPosition) => _wanderingPets
        .Where(entry => IsHit(entry.Value.Transform, worldPosition))
        .OrderByDescending(entry => entry.Value.AverageSortingOrder)
        .Select(entry => entry.Key)
        .FirstOrDefault();

    public void Dispose() => Listen(false);

    static bool IsHit(Transform figure, Vector2 point)
    {
        var (offset, scale) = (point - figure.Position, figure.LocalScale);
        return Math.Abs(offset.X) <= HitHalfWidth * scale.X && offset.Y >= 0 && offset.Y <= HitHeight * scale.Y;
    }

    // After a merge the collection consists of new items, and the old ones are no longer among the owned.
    bool Wanders(IPetServiceItem pet) => pet is { IsEquipped: false, ShowInHub: true } && pets.OwnedPets.Contains(pet);

    void Listen(bool listen)
    {
        // Without this test a second showing would subscribe the handlers twice. The flag also
        // tells a waiting update to stop.
        if (_isShown == listen) return;
        _isShown = listen;
        if (listen)
        {
            pets.OnPetsListChanged += BringUpToDate;
            pets.OnEquippedPetChanged += BringUpToDate;
            pets.OnAnyPetShowInHubChanged += BringUpToDate;
            pets.OnPetAcquired += OnPetAcquired;
        }
        else
        {
            pets.OnPetsListChanged -= BringUpToDate;
            pets.OnEquippedPetChanged -= BringUpToDate;
            pets.OnAnyPetShowInHubChanged -= BringUpToDate;
            pets.OnPetAcquired -= OnPetAcquired;
        }
    }

    void OnPetAcquired(IPetServiceItem pet) => BringUpToDate();

    void BringUpToDate()
    {
        _isOutOfDate = true;
        // The update runs in the caller's turn up to its first real wait, so figures of departed
        // pets are usually gone when the event returns.
        if (!_isUpdating) TryUpdateWanderingPets().LogFailure();
    }

    /// <summary>One update runs at a time, and goes round again if the pets changed while it waited for a template.</summary>
    async Task TryUpdateWanderingPets()
    {
        _isUpdating = true;
        try
        {
            while (_isOutOfDate && _isShown)
            {
                // Cleared before the work, so that a change arriving during an await sets it again
                // and is not lost.
                _isOutOfDate = false;
                // The list is a copy, because the loop removes entries from the dictionary it
                // would otherwise be reading.
                foreach (var pet in _wanderingPets.Keys.Where(pet => !Wanders(pet)).ToList())
                {
                    _wanderingPets[pet].SelfDestroy();
                    _wanderingPets.Remove(pet);
                }

                await TryCreateOrAddDisplayablePetsAsync();
            }
        }
        finally
        {
            // Reset after a failure too, or no later event could start an update.
            _isUpdating = false;
        }
    }

    async Task TryCreateOrAddDisplayablePetsAsync()
    {
        // A copy, so that the shuffle leaves the owned list alone and the awaits cannot disturb
        // the loop. The order matters: walking and flying places go to whoever comes first.
        List<IPetServiceItem> shuffled = [.. pets.OwnedPets];
        random.Shuffle(shuffled);
        var order = 0;
        foreach (var pet in shuffled)
        {
            // Counted for skipped pets as well, so the order follows the place in the shuffle:
            // with steps of 15 the third pet gets 45.
            order += config.SortingOrderFromPetToPetInLayer;
            if (!_isShown) return;
            if (!Wanders(pet) || _wanderingPets.ContainsKey(pet)) continue;
            if (await prefabLoader.LoadPetWanderingPrefabAsync(pet.PetDefinition) is not { } template) continue;
            // Checked again because the pet may have been equipped, or the tree house closed,
            // during the load. The unused template is then given back.
            if (_isShown && Wanders(pet)) _wanderingPets[pet] = Create(template, order);
            else addressables.Release(template);

            // One to a frame: all at once, with their drawings, would hold up the opening screen.
            await scheduler.NextFrame();
        }
    }

    WanderingPet Create(Template template, int order)
    {
        var figure = instantiator.Instantiate<WanderingPet>(template, config.WanderingAreaParent);
        // The template stays in use as long as its figure lives, and is released when the figure
        // is destroyed.
        figure.Object.Destroyed += () => addressables.Release(template);
        figure.SpawnAnimation();
        figure.UpdatePetBehaviourType(ChooseBehaviour(figure), config, order);
        return figure;
    }

    WanderingPetBehaviourType ChooseBehaviour(WanderingPet figure)
    {
        // Walking comes before flying, and idling has no limit. The new figure is not yet in the
        // dictionary when places are counted: with a limit of 10 and nine walkers it may still
        // walk, with ten it tries to fly.
        if (HasRoom(WanderingPetBehaviourType.WalkOnFloors, config.MaxWalkingPets)) return WanderingPetBehaviourType.WalkOnFloors;
        if (HasRoom(WanderingPetBehaviourType.FlyAround, config.MaxFlyingPets)) return WanderingPetBehaviourType.FlyAround;
        if (figure.SupportedWanderingBehaviourTypes.Contains(WanderingPetBehaviourType.Idle)) return WanderingPetBehaviourType.Idle;
        throw new InvalidOperationException(
            $"WanderingPet: {figure.Object.Name} does not support Idle Behaviour. Every pet should support it");

        bool HasRoom(WanderingPetBehaviourType type, int most) => figure.SupportedWanderingBehaviourTypes.Contains(type)
            && _wanderingPets.Values.Count(other => other.CurrentPetBehaviour?.BehaviourType == type) < most;
    }
}
