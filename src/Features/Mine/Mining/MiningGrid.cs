using Brimvale.Common.Mining;
using static Brimvale.Common.Mining.MiningConnectionType;

namespace Brimvale.Features.Mining;

/// <summary>The blocks row by row from the top: who lies beside whom, what is in reach, and what shapes that makes.</summary>
sealed class MiningGrid(int width)
{
    /// <summary>Top, left, bottom and right.</summary>
    static readonly (int X, int Y)[] Sides = [(0, -1), (-1, 0), (0, 1), (1, 0)];

    /// <summary>By one bit for each of the <see cref="Sides"/> that is joined, the top being the lowest.</summary>
    static readonly MiningConnectionType[] Shapes =
    [
        Zero, One_Top, One_Left, Two_Option2_Top, One_Bottom, Two_Option1_TopBottom, Two_Option2_Left, Three_Right,
        One_Right, Two_Option2_Right, Two_Option1_LeftRight, Three_Bottom, Two_Option2_Bottom, Three_Left, Three_Top, Four,
    ];

    public List<MiningServiceItem> Blocks { get; } = [];

    /// <summary>The row of the deepest block in reach; -1 if there is none.</summary>
    public int DeepestRowInReach => Blocks.FindLastIndex(block => block.IsReachable()) is >= 0 and var index ? index / width : -1;

    /// <summary>-1 for a block that has left.</summary>
    public int IndexOf(IMiningServiceItem block) => Blocks.IndexOf((MiningServiceItem)block);

    public List<IMiningServiceItem> Row(int row) => [.. Blocks.GetRange(row * width, width)];

    /// <summary>The indexes so many columns and rows away from a block, as far as the grid has them.</summary>
    public IEnumerable<int> Around(int index, IEnumerable<(int X, int Y)> steps) =>
        steps.Select(step => Step(index, step)).Where(i => i >= 0);

    /// <summary>Joins a block, and those beside it, to their neighbours of the same type.</summary>
    public void UpdateConnectionsAround(int index)
    {
        foreach (var i in Around(index, Sides).Append(index)) UpdateConnection(i);
    }

    public void UpdateConnection(int index) =>
        Blocks[index].SetConnectionType(GetConnectionType(index, other => other.GetBlockType() == Blocks[index].GetBlockType()));

    /// <summary>Reach comes in at the open columns of the first row, and goes on only through hollows.</summary>
    public void UpdateReachability(IReadOnlyList<bool> openColumns)
    {
        foreach (var block in Blocks) block.SetReachability(false);

        var reached = new Stack<int>(Enumerable.Range(0, width).Where(column => openColumns[column]));
        while (reached.TryPop(out var index))
        {
            if (Blocks[index].IsReachable()) continue;
            Blocks[index].SetReachability(true);
            if (Blocks[index].GetBlockType() != MiningBlockType.Empty) continue;
            foreach (var neighbour in Around(index, Sides)) reached.Push(neighbour);
        }

        for (var i = 0; i < Blocks.Count; i++) Blocks[i].SetReachabilityConnectionType(GetConnectionType(i, other => other.IsReachable()));
    }

    public void RemoveMiningBlocks(int rows)
    {
        foreach (var block in Blocks.Take(rows * width)) block.OnRemoved();
        Blocks.RemoveRange(0, rows * width);
    }

    MiningConnectionType GetConnectionType(int index, Func<MiningServiceItem, bool> joins)
    {
        var joined = 0;
        for (var side = 0; side < Sides.Length; side++)
        {
            if (Step(index, Sides[side]) is >= 0 and var neighbour && joins(Blocks[neighbour])) joined |= 1 << side;
        }

        return Shapes[joined];
    }

    int Step(int index, (int X, int Y) step)
    {
        var (column, target) = (index % width + step.X, index + step.Y * width + step.X);
        return column >= 0 && column < width && target >= 0 && target < Blocks.Count ? target : -1;
    }
}
