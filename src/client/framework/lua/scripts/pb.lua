-- Writes and reads protocol buffers. A message is defined once by its fields, number and type each:
--   pb.define("Item", { id = { 1, "int32" }, tags = { 2, "string", repeated = true }, next = { 3, "Item" } })
--   local bytes = pb.encode("Item", { id = 5, tags = { "a", "b" } })
--   local item = pb.decode("Item", bytes)
local ffi = require("ffi")
local char, concat, floor = string.char, table.concat, math.floor

local VARINT, FIXED64, BYTES, FIXED32 = 0, 1, 2, 5

local pb, messages, scalars = {}, {}, {}

local function writeVarint(value)
    local rest, parts = ffi.cast("uint64_t", ffi.cast("int64_t", value)), {}
    while rest >= 128 do
        parts[#parts + 1] = char(tonumber(rest % 128) + 128)
        rest = rest / 128
    end
    parts[#parts + 1] = char(tonumber(rest))
    return concat(parts)
end

local function readVarint(bytes, at)
    local value, factor = 0ULL, 1ULL
    while true do
        local part = bytes:byte(at) or error("the message ends too early", 0)
        value, factor, at = value + factor * (part % 128), factor * 128, at + 1
        if part < 128 then return value, at end
    end
end

local function readBytes(bytes, at, length)
    if at + length - 1 > #bytes then error("the message ends too early", 0) end
    return bytes:sub(at, at + length - 1), at + length
end

local function varint(write, read)
    return {
        wire = VARINT,
        write = function(value) return writeVarint(write(value)) end,
        read = function(bytes, at)
            local value, after = readVarint(bytes, at)
            return read(value), after
        end,
    }
end

local function fixed(wire, ctype)
    local size = ffi.sizeof(ctype)
    return {
        wire = wire,
        write = function(value) return ffi.string(ffi.new(ctype .. "[1]", value), size) end,
        read = function(bytes, at)
            local part, after = readBytes(bytes, at, size)
            return tonumber(ffi.cast("const " .. ctype .. "*", part)[0]), after
        end,
    }
end

local function same(value) return value end
local function signed(value) return tonumber(ffi.cast("int64_t", value)) end

for _, name in ipairs({ "int32", "int64", "enum" }) do scalars[name] = varint(same, signed) end
for _, name in ipairs({ "uint32", "uint64" }) do scalars[name] = varint(same, tonumber) end
for _, name in ipairs({ "sint32", "sint64" }) do
    scalars[name] = varint(
        function(value) return value < 0 and -2 * value - 1 or 2 * value end,
        function(value) return value % 2 == 0 and tonumber(value / 2) or -tonumber(value / 2) - 1 end)
end
scalars.bool = varint(function(value) return value and 1 or 0 end, function(value) return value ~= 0 end)
scalars.float, scalars.double = fixed(FIXED32, "float"), fixed(FIXED64, "double")
scalars.fixed32, scalars.fixed64 = fixed(FIXED32, "uint32_t"), fixed(FIXED64, "uint64_t")
scalars.sfixed32, scalars.sfixed64 = fixed(FIXED32, "int32_t"), fixed(FIXED64, "int64_t")
scalars.string = {
    wire = BYTES,
    write = function(value) return writeVarint(#value) .. value end,
    read = function(bytes, at)
        local length, after = readVarint(bytes, at)
        return readBytes(bytes, after, tonumber(length))
    end,
}
scalars.bytes = scalars.string

local function typeOf(name)
    return scalars[name] or {
        wire = BYTES,
        write = function(value) return scalars.string.write(pb.encode(name, value)) end,
        read = function(bytes, at)
            local part, after = scalars.string.read(bytes, at)
            return pb.decode(name, part), after
        end,
    }
end

local function skip(bytes, at, wire)
    if wire == VARINT then return select(2, readVarint(bytes, at)) end
    if wire == FIXED64 then return at + 8 end
    if wire == FIXED32 then return at + 4 end
    if wire == BYTES then return select(2, scalars.string.read(bytes, at)) end
    error("unknown kind of field: " .. wire, 0)
end

local function readField(field, wire, bytes, at, into)
    if not field.repeated then
        into[field.name], at = field.type.read(bytes, at)
        return at
    end
    local items = into[field.name]
    if wire == field.type.wire then
        items[#items + 1], at = field.type.read(bytes, at)
        return at
    end
    -- Several numbers in one piece.
    local packed, after = scalars.string.read(bytes, at)
    local inside = 1
    while inside <= #packed do items[#items + 1], inside = field.type.read(packed, inside) end
    return after
end

local function messageOf(name) return messages[name] or error("no message is named '" .. name .. "'", 3) end

function pb.define(name, fields)
    local message = { fields = {}, byNumber = {} }
    for key, definition in pairs(fields) do
        local field = { name = key, number = definition[1], type = typeOf(definition[2]), repeated = definition.repeated }
        message.fields[#message.fields + 1] = field
        message.byNumber[field.number] = field
    end
    table.sort(message.fields, function(a, b) return a.number < b.number end)
    messages[name] = message
end

function pb.encode(name, value)
    local out = {}
    for _, field in ipairs(messageOf(name).fields) do
        local given = value[field.name]
        for _, item in ipairs(field.repeated and given or { given }) do
            out[#out + 1] = writeVarint(field.number * 8 + field.type.wire) .. field.type.write(item)
        end
    end
    return concat(out)
end

function pb.decode(name, bytes)
    local message, value, at = messageOf(name), {}, 1
    for _, field in ipairs(message.fields) do
        if field.repeated then value[field.name] = {} end
    end
    while at <= #bytes do
        local tag
        tag, at = readVarint(bytes, at)
        tag = tonumber(tag)
        local field, wire = message.byNumber[floor(tag / 8)], tag % 8
        local isSuited = field and (field.repeated or field.type.wire == wire)
        if isSuited then at = readField(field, wire, bytes, at, value) else at = skip(bytes, at, wire) end
    end
    return value
end

return pb
