/*
 * The constructor spreads the keys over 624 words of state, which Next hands out one at a time in
 * scrambled form. Once all are used, Turn renews the whole block.
 */
namespace Game;

/// <summary>The MT19937 generator: the same keys give the same numbers everywhere.</summary>
internal sealed class MersenneTwister
{
    private const int size = 624;
    private const int middle = 397;

    private readonly uint[] state = new uint[size];
    /// <summary>
    /// Starting at the end makes the first Next call Turn before it reads anything.
    /// </summary>
    private int at = size;

    internal MersenneTwister(ReadOnlySpan<uint> keys)
    {
        state[0] = 19650218;
        for (var i = 1; i < size; i++) state[i] = 1812433253 * (state[i - 1] ^ (state[i - 1] >> 30)) + (uint)i;
        var next = 1;
        // Shorter key lists are cycled until each word is mixed; at least one key is required.
        for (int step = 0, key = 0; step < Math.Max(size, keys.Length); step++, key = (key + 1) % keys.Length)
            Mix(ref next, 1664525, keys[key] + (uint)key);
        // The cast wraps, so adding this value subtracts the index modulo 2^32.
        for (var step = 1; step < size; step++) Mix(ref next, 1566083941, (uint)-next);
        state[0] = 0x80000000;
    }

    private void Mix(ref int i, uint factor, uint addend)
    {
        state[i] = (state[i] ^ ((state[i - 1] ^ (state[i - 1] >> 30)) * factor)) + addend;
        if (++i < size) return;
        // Word 1 is mixed from its predecessor, so the last word is copied to 0 before wrapping.
        state[0] = state[size - 1];
        i = 1;
    }

    /// <summary>The next 32 random bits.</summary>
    internal uint Next()
    {
        if (at == size) Turn();
        var bits = state[at++];
        bits ^= bits >> 11;
        bits ^= (bits << 7) & 0x9d2c5680;
        bits ^= (bits << 15) & 0xefc60000;
        return bits ^ (bits >> 18);
    }

    private void Turn()
    {
        for (var i = 0; i < size; i++)
        {
            var bits = (state[i] & 0x80000000) | (state[(i + 1) % size] & 0x7fffffff);
            // Renewal is in place and must run upwards: from i = 227 on, the index wraps to words
            // already renewed.
            state[i] = state[(i + middle) % size] ^ (bits >> 1) ^ ((bits & 1) * 0x9908b0df);
        }
        at = 0;
    }
}
