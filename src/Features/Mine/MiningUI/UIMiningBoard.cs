/*
 * Builds, places, scrolls and removes the views of the mine's blocks, a block view and a
 * reachability effect for each. Rebuild starts from nothing, AddBlocks appends views for new
 * blocks, ShiftOneRow slides the shaft by a row, and DeleteRemovedBlocks clears views whose blocks
 * have left the grid. Positions in the shaft are fixed: only the shaft moves, so _placedBlocks and
 * _scrolledRows keep counting until the next Rebuild.
 */
using System.Numerics;
using Brimvale.Common.Mining;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Mining;

public sealed record UIBlockData(UIMiningBlockBehaviour Block, UIReachabilityEffectBehaviour ReachabilityEffect);

/// <summary>The views of all blocks. Each keeps its place in the shaft, and the shaft slides up behind the frame.</summary>
public sealed class UIMiningBoard : Component
{
    Template<UIMiningBlockBehaviour> _blockTemplate;
    Template<UIReachabilityEffectBehaviour> _reachabilityEffectTemplate;
    SceneObject _blockParent, _twoHPBlockParent, _reachabilityEffectParent;
    Transform _shaft, _miningAreaTransform;
    Image _wall;
    Box _effects;
    float _blockSize = 160;

    readonly List<UIBlockData> _blocks = [];
    IMiningService _miningService;
    IInstantiator _instantiator;
    /// <summary>
    /// Deleted views still count as placed, or new rows would land on top of old ones.
    /// </summary>
    int _placedBlocks, _scrolledRows;
    Tween? _scrolling, _shaking;

    void Construct(IMiningService miningService, IInstantiator instantiator) =>
        (_miningService, _instantiator) = (miningService, instantiator);

    public void Rebuild()
    {
        Delete(_ => true);
        // A scroll still running would go on moving the shaft after it was put back to the top.
        _scrolling?.Kill();
        (_placedBlocks, _scrolledRows) = (0, 0);
        ScrollTo(0);
        AddBlocks(0);
    }

    /// <summary>
    /// Skips the blocks that already have views. The others must come row by row from the left,
    /// since their place follows from their order alone.
    /// </summary>
    public void AddBlocks(int amountOfExistingBlocks)
    {
        var width = _miningService.GetAmountOfBlocksInRow();
        foreach (var block in _miningService.GetMiningBlocks().Skip(amountOfExistingBlocks))
        {
            var parent = block.GetBlockType() == MiningBlockType.TwoHPBlock ? _twoHPBlockParent : _blockParent;
            var views = new UIBlockData(_instantiator.Instantiate(_blockTemplate, parent),
                _instantiator.Instantiate(_reachabilityEffectTemplate, _reachabilityEffectParent));
            // With 5 in a row, the block placed after 7 others gets row 1 and column 2. At a size
            // of 160 its middle is at x 0, as the shaft is centred, and y 240.
            var (row, column) = Math.DivRem(_placedBlocks++, width);
            views.Block.GetComponent<Box>()!.At = views.ReachabilityEffect.GetComponent<Box>()!.At =
                new Vector2(column + 0.5f - width / 2f, row + 0.5f) * _blockSize;
            views.Block.Initialize(block, _effects);
            views.ReachabilityEffect.Initialize(block);
            _blocks.Add(views);
        }
    }

    /// <summary>
    /// Goes by the item's own mark, so it works only after the blocks were told of their removal.
    /// </summary>
    public void DeleteRemovedBlocks() => Delete(views => !views.Block.IsValid());

    /// <summary>The middle of a block's view, in the window.</summary>
    public Vector2 PositionOf(IMiningServiceItem block) => _blocks.Find(views => views.Block.GetMiningServiceItem() == block)!.Block.Middle;

    public void Highlight(List<IMiningServiceItem>? blocks, bool willBeAffected)
    {
        foreach (var views in _blocks) views.ReachabilityEffect.Highlight(blocks, willBeAffected);
    }

    /// <summary>
    /// The arguments are read from left to right, so after 3 rows this slides from 3 to 4, and the
    /// counter stands at 4 from the start.
    /// </summary>
    public Tween ShiftOneRow(float seconds) =>
        _scrolling = World.Tweens.Between(_scrolledRows, ++_scrolledRows, seconds, ScrollTo).Eased(Ease.Linear).InRealTime().BoundTo(this);

    /// <summary>Dies away evenly, and takes the place of a shake that is running.</summary>
    public void Shake(float seconds, float strength)
    {
        _shaking?.Kill();
        // The factor 1 - t shrinks the swing: a strength of 10 allows 5 each way at half time and
        // ends at zero, back in place.
        _shaking = World.Tweens.Over(seconds, t => _miningAreaTransform.LocalPosition =
                new Vector2(MathF.Sin(t * seconds * 83), MathF.Cos(t * seconds * 61)) * strength * (1 - t))
            .InRealTime().BoundTo(this);
    }

    void ScrollTo(float rows)
    {
        _shaft.LocalPosition = new Vector2(0, -rows * _blockSize);
        // The wall's pattern shifts by the same distance, so it seems to move along with the
        // blocks.
        _wall.TileOffset = _shaft.LocalPosition;
    }

    /// <summary>
    /// The test runs twice, before and after the views are destroyed, so it must give the same
    /// answer both times. IsValid does, as it asks the item and not the scene.
    /// </summary>
    void Delete(Predicate<UIBlockData> isGone)
    {
        foreach (var views in _blocks.FindAll(isGone))
        {
            views.Block.Object.Destroy();
            views.ReachabilityEffect.Object.Destroy();
        }

        _blocks.RemoveAll(isGone);
    }
}
