/*
 * KestRandom holds one instance of each nested generator and forwards draws to the selected one. A
 * generator supplies value and the whole-number range; the decimal range is scaled from value
 * unless overridden.
 */
namespace Game;

/// <summary>One of the generators behind the random draws.</summary>
internal abstract class RandomSource
{
    /// <summary>From 0 to 1, both possible.</summary>
    internal abstract float value { get; }

    /// <summary>From min up to, but not including, max; min when they are equal.</summary>
    internal abstract int Range(int min, int max);

    internal virtual float Range(float min, float max) => (max - min) * value + min;

    internal sealed class OfEngine : RandomSource
    {
        internal override float value => EngineRandom.value;
        internal override int Range(int min, int max) => EngineRandom.Range(min, max);
        internal override float Range(float min, float max) => EngineRandom.Range(min, max);
    }

    internal sealed class OfHost(int seed) : RandomSource
    {
        private readonly Random random = new(seed);

        /// <summary>
        /// Next yields at most 2147483646, which rounds to 2147483648 as a float, so 1 is
        /// reachable.
        /// </summary>
        internal override float value => random.Next() * (1f / 2147483648f);
        internal override int Range(int min, int max) => random.Next(min, max);
    }

    internal sealed class OfTwister : RandomSource
    {
        /// <summary>
        /// The keys are fixed, so each new instance repeats the same sequence.
        /// </summary>
        private readonly MersenneTwister twister = new([0x123, 0x234, 0x345, 0x456]);

        internal override float value => (float)(twister.Next() / (double)uint.MaxValue);
        /// <summary>
        /// The shift keeps the cast from going negative. For 3 to 8, a shifted draw of 12 gives 3 +
        /// 12 % 5 = 5. Equal ends return early because the remainder would divide by zero.
        /// </summary>
        internal override int Range(int min, int max) => max == min ? min : min + (int)(twister.Next() >> 1) % (max - min);
    }
}
