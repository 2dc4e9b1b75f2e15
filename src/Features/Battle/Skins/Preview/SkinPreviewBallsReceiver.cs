/*
 * Catches preview balls that have sunk below the tub's rim and reports each to the tub's skin, the
 * particles and the event's listeners. The spawner offers it every ball after each physics step,
 * and takes the ball out of play when the answer is true. A skin must be shown before the first
 * catch, as its reference is used unchecked.
 */
using Brimvale.Common.Customization;
using Brimvale.Engine.Effects;
using Brimvale.Features.Battle.Board;

namespace Brimvale.Features.Battle.Skins;

/// <summary>The preview's tub. Its heap grows, but it shows no count.</summary>
public sealed class SkinPreviewBallsReceiver : Component
{
    const int FirstHeap = 40;

    public SceneObject SkinContainer;

    /// <summary>Gives one spark for each ball.</summary>
    public ParticleEmitter CollectParticles;

    IInstantiator _instantiator;
    ABallsReceiverSkin? _currentSkin;
    int _heap;

    public event Action? OnBallCollected;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void ShowSkin(IBallsSkinDefinition skinDefinition)
    {
        _currentSkin = _instantiator.Replace(_currentSkin, skinDefinition.AssetsContainer.BottomTolvatPrefab, SkinContainer);
        _currentSkin.SetBallsCountTextActive(false);
        // A replaced tub starts afresh, so the heap goes back to 40 with each skin; the next ball
        // fills it to 41.
        _currentSkin.Fill(_heap = FirstHeap);
    }

    internal bool TryCollect(SkinPreviewBallBehaviour ball)
    {
        if (ball.Position.Y >= BoardField.TubHeight) return false;
        CollectParticles.Transform.LocalPosition = ball.Position + new Vector2(0, BoardField.BallRadius);
        CollectParticles.Emit(1);
        _currentSkin!.OnBallCollected();
        _currentSkin.Fill(++_heap);
        OnBallCollected?.Invoke();
        return true;
    }
}
