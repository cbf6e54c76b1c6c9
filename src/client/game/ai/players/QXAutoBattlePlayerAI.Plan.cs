namespace Game;

/// <content>What it means to build next.</content>
public sealed partial class QXAutoBattlePlayerAI
{
    /// <summary>A wave: how many of which units. A unit can be in it twice.</summary>
    public sealed class Plan
    {
        /// <summary>What it costs in all.</summary>
        public int point;

        /// <summary>The planned wave goes down two lanes.</summary>
        public bool twoChannel;

        public readonly List<int> unitIdx = [];
        public readonly List<int> count = [];

        public void Clear()
        {
            point = 0;
            twoChannel = false;
            unitIdx.Clear();
            count.Clear();
        }

        internal void Add(int unit, int number, int cost)
        {
            unitIdx.Add(unit);
            count.Add(number);
            point += number * cost;
        }

        internal string ToText() => string.Concat(unitIdx.Zip(count, (unit, number) => $"{unit}({number}) "));
    }
}
