/*
 * Enciphers or deciphers a single 32-byte block in place. The constructor spreads the key over 15
 * round keys, which do not change afterwards; EncryptBlock applies them forwards and DecryptBlock
 * backwards with the inverse steps. The substitution tables are computed once per process from
 * arithmetic in the cipher's field. Chaining and padding are left to StringCipher, which makes one
 * instance per text.
 */
namespace QV;

/// <summary>The Rijndael block cipher with 256-bit blocks and keys. .NET only has its 128-bit form, AES.</summary>
sealed class Rijndael256
{
    public const int BlockSize = 32;

    const int Columns = 8;
    const int Rounds = 14;

    /// <summary>
    /// Columns by which each row turns. Blocks of 256 bits use 3 and 4 for the last two rows, where
    /// AES uses 2 and 3.
    /// </summary>
    static readonly int[] rowShifts = [0, 1, 3, 4];
    static readonly byte[] mix = [2, 3, 1, 1];
    /// <summary>
    /// Undoes mix: the two sets of factors form inverse matrices in the field.
    /// </summary>
    static readonly byte[] unmix = [14, 11, 13, 9];
    /// <summary>
    /// Must stand before inverseBox, because static initializers run in textual order.
    /// </summary>
    static readonly byte[] box = MakeBox();
    static readonly byte[] inverseBox = [.. Enumerable.Range(0, 256).Select(value => (byte)Array.IndexOf(box, (byte)value))];

    readonly byte[] roundKeys = new byte[BlockSize * (Rounds + 1)];

    public Rijndael256(ReadOnlySpan<byte> key)
    {
        ArgumentOutOfRangeException.ThrowIfNotEqual(key.Length, BlockSize);
        key.CopyTo(roundKeys);
        byte roundConstant = 1;
        for (var at = BlockSize; at < roundKeys.Length; at += 4)
        {
            // A range of an array is a copy, so changing the word leaves the earlier round keys
            // alone.
            var word = roundKeys[(at - 4)..at];
            if (at % BlockSize == 0)
            {
                word = [(byte)(box[word[1]] ^ roundConstant), box[word[2]], box[word[3]], box[word[0]]];
                // Doubles in the field: 1, 2, 4 up to 0x80, and then 0x1B.
                roundConstant = Multiply(roundConstant, 2);
            }
            else if (at % BlockSize == BlockSize / 2)
            {
                Substitute(word, box);
            }

            // Each new word is the one 32 bytes earlier, combined with the changed or unchanged
            // word just before it.
            Xor(word, roundKeys.AsSpan(at - BlockSize, 4));
            word.CopyTo(roundKeys, at);
        }
    }

    public void EncryptBlock(Span<byte> block)
    {
        Xor(block, RoundKey(0));
        for (var round = 1; round <= Rounds; round++)
        {
            Substitute(block, box);
            ShiftRows(block, 1);
            // The last round does not mix, so DecryptBlock must skip the mixing in the round it
            // undoes first.
            if (round < Rounds)
                MixColumns(block, mix);
            Xor(block, RoundKey(round));
        }
    }

    public void DecryptBlock(Span<byte> block)
    {
        for (var round = Rounds; round >= 1; round--)
        {
            Xor(block, RoundKey(round));
            if (round < Rounds)
                MixColumns(block, unmix);
            ShiftRows(block, -1);
            Substitute(block, inverseBox);
        }
        Xor(block, RoundKey(0));
    }

    public static void Xor(Span<byte> target, ReadOnlySpan<byte> other)
    {
        // The target's length decides; the other span must be at least as long.
        for (var i = 0; i < target.Length; i++)
            target[i] ^= other[i];
    }

    ReadOnlySpan<byte> RoundKey(int round) => roundKeys.AsSpan(round * BlockSize, BlockSize);

    static void Substitute(Span<byte> bytes, byte[] table)
    {
        foreach (ref var value in bytes)
            value = table[value];
    }

    static void ShiftRows(Span<byte> block, int direction)
    {
        Span<byte> before = stackalloc byte[BlockSize];
        block.CopyTo(before);
        for (var column = 0; column < Columns; column++)
        {
            // Bytes lie column by column. Forwards, row 2 of column 0 comes from column 3, and
            // direction -1 puts it back. Adding Columns keeps the index from going negative.
            for (var row = 0; row < 4; row++)
                block[column * 4 + row] = before[(column + Columns + direction * rowShifts[row]) % Columns * 4 + row];
        }
    }

    static void MixColumns(Span<byte> block, byte[] factors)
    {
        Span<byte> before = stackalloc byte[BlockSize];
        block.CopyTo(before);
        // The products are summed by XOR into the block, so it must start at zero.
        block.Clear();
        for (var top = 0; top < BlockSize; top += 4)
        {
            for (var row = 0; row < 4; row++)
            {
                for (var i = 0; i < 4; i++)
                    block[top + row] ^= Multiply(before[top + (row + i) % 4], factors[i]);
            }
        }
    }

    /// <summary>The product in the cipher's field of 256 elements.</summary>
    static byte Multiply(int left, int right)
    {
        var product = 0;
        for (; right != 0; right >>= 1)
        {
            product ^= left * (right & 1);
            // Doubles left and brings it back to eight bits: 0x80 becomes 0x100, and XOR with
            // 0x11B gives 0x1B.
            left = (left << 1) ^ (left >> 7) * 0x11B;
        }
        return (byte)product;
    }

    /// <summary>Each byte's inverse in the field, put through the cipher's affine map.</summary>
    static byte[] MakeBox()
    {
        var table = new byte[256];
        // Zero has no inverse and the loop does not reach it, so its entry is set by hand.
        table[0] = 0x63;

        // The powers of 3 visit every element but zero; 0xF6 is the inverse of 3.
        byte element = 1;
        byte inverse = 1;
        do
        {
            // For element 1 the inverse is 1: 1 ^ 0x63 is 0x62, and the four turns 2, 4, 8 and 16
            // make it 0x7C.
            var value = inverse ^ 0x63;
            for (var turn = 1; turn <= 4; turn++)
                value ^= byte.RotateLeft(inverse, turn);
            table[element] = (byte)value;
            element = Multiply(element, 3);
            inverse = Multiply(inverse, 0xF6);
        }
        while (element != 1);
        return table;
    }
}
