-- Reads the line of a mission's table that starts a scripted event.
EventLine = {}

--- The fields after the event's own name, under the given names; those that are numbers come as numbers.
function EventLine.Read(line, names)
    local fields, place = {}, 0
    for text in line:gmatch("[^,]+") do
        if names[place] then fields[names[place]] = tonumber(text) or text end
        place = place + 1
    end
    return fields
end
