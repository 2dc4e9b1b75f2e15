/*
 * Plays the work of a tool or of quick mining on the board, then lowers the board by as many rows
 * as the service has asked for. ApplyTool and ApplyQuickMining first tell the service what is
 * owed, then start one routine, kept in _applyingRoutine, that lands the blows in time with the
 * animation. MoveDown only adds to _moveSteps; ShiftRows uses them up, within the running routine
 * or, when none runs, from OnUpdate.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.Mining;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Mining;

// A tool at work, and the way down after it. The panel is busy for as long as that takes.
public sealed partial class UIMiningPanel
{
    const float StepSeconds = 0.15f, QuickRowSeconds = 0.35f;

    /// <summary>The drill ends on so many blocks at once: the foot of its shaft and those beside it.</summary>
    const int DrillFoot = 3;

    Box _animatedToolContainer;
    Template<UIAnimatedMiningToolBehaviour> _animatedMiningToolBehaviour;
    string _pickaxeHitSFX = "", _drillSFX = "", _fuseSFX = "", _dynamiteSFX = "", _descendSFX = "";

    /// <summary>The winding wheel at the pithead, which turns on the way down.</summary>
    Transform _wheel;

    Routine? _applyingRoutine;
    /// <summary>
    /// Rows the board has yet to go down. Each is taken off only after its row has moved.
    /// </summary>
    int _moveSteps;

    bool IsBusy => _applyingRoutine is { IsDone: false };

    // The mine may also go down without a tool: after a merge, or by a cheat.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Waiting for the routine matters: it calls ShiftRows itself, and two at once would both
        // count down _moveSteps.
        if (_moveSteps > 0 && !IsBusy) _applyingRoutine = StartRoutine(ShiftRows());
    }

    void MoveDown(int moveSteps) => _moveSteps += moveSteps;

    void StopApplying()
    {
        _applyingRoutine?.Stop();
        _moveSteps = 0;
        // A stopped routine no longer reaches the step that would remove its tool.
        foreach (var tool in _animatedToolContainer.Object.Children) tool.Destroy();
    }

    void ApplyTool(MiningToolType toolType, IMiningServiceItem aim)
    {
        // Blocks and damage are settled here, before anything is hit, so the animation lands on
        // just what was owed.
        var blow = new Blow(_miningService.GetBlocksForTool(toolType, aim), _miningToolsService.GetMiningToolDamage(toolType));
        _miningService.OnMiningToolUsed(toolType);
        // This comes before the routine starts, since StopApplying can cut that off before its
        // blows have landed.
        _miningService.OweBlows(blow.Blocks, blow.Damage);

        var tool = _instantiator.Instantiate(_animatedMiningToolBehaviour, _animatedToolContainer.Object);
        tool.Initialize(_miningToolsService.GetMiningToolAnimationInfo(toolType)!);
        _applyingRoutine = StartRoutine(Apply(toolType switch
        {
            MiningToolType.Pickaxe => Strike(tool, blow),
            MiningToolType.Bomb => Blast(tool, blow, aim),
            _ => Bore(tool, blow),
        }));
    }

    IEnumerator Apply(IEnumerator work)
    {
        yield return work;
        yield return ShiftRows();
    }

    IEnumerator Strike(UIAnimatedMiningToolBehaviour pickaxe, Blow blow)
    {
        // Its grip lies left of the block, so that the swing ends with its point in the middle.
        var held = new Vector2(-0.45f, -0.85f) * pickaxe.Height;
        Place(pickaxe, blow.Blocks[0], held);
        var seconds = pickaxe.PlayActionAnimation();
        yield return Wait.RealSeconds(UIAnimatedMiningToolBehaviour.StrikeAt * seconds);
        _audioService.PlaySfx(_pickaxeHitSFX);
        // The opposite of the offset it was placed with, which leads from the grip back to the
        // block.
        pickaxe.SpawnActionVFX(_animatedToolContainer, -held);
        _hapticService.TriggerLightImpact();
        Land(blow.Blocks, blow.Damage);
        yield return Wait.RealSeconds(0.1f * seconds);
        // Runs on the pickaxe and is not waited for, so the rows can move while it disappears.
        pickaxe.StartRoutine(pickaxe.DisappearAndDestroy());
    }

    IEnumerator Blast(UIAnimatedMiningToolBehaviour bomb, Blow blow, IMiningServiceItem aim)
    {
        Place(bomb, aim, Vector2.Zero);
        _audioService.PlaySfx(_fuseSFX);
        var seconds = bomb.PlayActionAnimation();
        yield return Wait.RealSeconds(UIAnimatedMiningToolBehaviour.BlastAt * seconds);
        _audioService.PlaySfx(_dynamiteSFX);
        bomb.SpawnActionVFX(_animatedToolContainer, Vector2.Zero);
        _hapticService.TriggerHeavyImpact();
        _board.Shake(0.5f, 35);
        Land(blow.Blocks, blow.Damage);
        yield return Wait.RealSeconds((1 - UIAnimatedMiningToolBehaviour.BlastAt) * seconds);
        bomb.Object.Destroy();
    }

    IEnumerator Bore(UIAnimatedMiningToolBehaviour drill, Blow blow)
    {
        // The list must run downwards with the foot last. Of 8 blocks, 5 are hit one by one and 3
        // together; with 3 or fewer the shaft is 0 and all are hit at once.
        var shaft = Math.Max(blow.Blocks.Count - DrillFoot, 0);
        Place(drill, blow.Blocks[0], new Vector2(0, -0.75f * drill.Height));
        _audioService.PlaySfx(_drillSFX);
        drill.PlayActionAnimation();
        drill.SpawnActionVFX(drill.GetComponent<Box>()!, new Vector2(0, drill.Height / 2));
        var way = new Vector2(0, _board.PositionOf(blow.Blocks[^1]).Y - drill.Transform.Position.Y);
        // One step more than the loop below takes: for a shaft of 5 the drill travels 0.9 s, and
        // the foot is hit after 0.75 s.
        drill.Transform.MoveLocalTo(way, StepSeconds * (shaft + 1)).Eased(Ease.Linear).InRealTime();

        foreach (var block in blow.Blocks[..shaft])
        {
            Land([block], blow.Damage);
            _board.Shake(StepSeconds, 5);
            _hapticService.TriggerMediumImpact();
            yield return Wait.RealSeconds(StepSeconds);
        }

        Land(blow.Blocks[shaft..], blow.Damage);
        _hapticService.TriggerHeavyImpact();
        _board.Shake(0.3f, 20);
        yield return drill.DisappearAndDestroy();
    }

    void Place(UIAnimatedMiningToolBehaviour tool, IMiningServiceItem block, Vector2 offset)
    {
        tool.GetComponent<Box>()!.At = _animatedToolContainer.FromScreen(_board.PositionOf(block) + offset);
        // Bore reads the drill's position right after this to work out its way, so the layout
        // cannot wait for the next frame.
        World.Interface.UpdateLayout();
    }

    void Land(List<IMiningServiceItem> blocks, int damage)
    {
        foreach (var block in blocks) block.HitBlock(damage);
        _miningService.OnBlocksDestroyed(blocks);
    }

    void ApplyQuickMining(int rowsToDestroy)
    {
        _miningService.OweRows(rowsToDestroy);
        _applyingRoutine = StartRoutine(DigOwedRows());
    }

    IEnumerator DigOwedRows()
    {
        yield return Wait.RealSeconds(QuickRowSeconds);
        // Each row's descent ends before the next is dug. Three rows take four waits of 0.35 s,
        // 1.4 s in all, besides the descents.
        while (_miningService.TryDigOwedRow())
        {
            _board.Shake(0.2f, 10);
            yield return Wait.RealSeconds(QuickRowSeconds);
            yield return ShiftRows();
        }
    }

    IEnumerator ShiftRows()
    {
        // Steps that MoveDown adds meanwhile lengthen this same loop.
        for (; _moveSteps > 0; _moveSteps--)
        {
            _board.Shake(StepSeconds, 5);
            _hapticService.TriggerMediumImpact();
            _audioService.PlaySfx(_descendSFX);
            // A turn lasts three steps, so the last one may still be running when the next row
            // starts.
            _wheel.KillTweens();
            _wheel.RotateLocalTo(_wheel.LocalRotation + 120, 3 * StepSeconds).Eased(Ease.EaseOutQuad).InRealTime();
            yield return _board.ShiftOneRow(StepSeconds);
            _currentDepth++;
            UpdateDepth();
            _depthLabel.Transform.JPunch();
        }

        // Reached even when no row moved, so blocks removed by a tool are cleared after every use.
        _board.DeleteRemovedBlocks();
    }

    sealed record Blow(List<IMiningServiceItem> Blocks, int Damage);
}
